/*
 * Shows the details of the wallet's holder and lets the name be changed in place. `edited`
 * switches between the two views: while it's null, rows are shown, otherwise a form that writes
 * into it. `edit` fills it from the loaded wallet, `save` sends it and reads the wallet again, and
 * `cancel` drops it.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { nameRule } from "@/components/origination/person-name";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { editProfile, fetchWallet, type Wallet } from "../wallet";
import { nls } from "./texts";

/**
 * `lastLogin` is taken once from the dashboard's user data, so reading the wallet again doesn't
 * renew it.
 */
const walletProfile = ({ dashboard }: ComponentParams) =>
  viewModel({
    wallet: reading(fetchWallet),
    lastLogin: dashboard.userData.userProfile?.lastLoginTime,
    /** The name, while the holder is changing it. */
    edited: null as { firstName: string; lastName: string } | null,
    editDone: false,
    // The form works on a copy, so typing doesn't touch the loaded wallet and cancelling has
    // nothing to undo. A wallet without a last name gives an empty field.
    edit({ firstName, lastName = "" }: Wallet) {
      this.edited = observable({ firstName, lastName });
      // Removes the message of an earlier save, which would otherwise stand above the new form.
      this.editDone = false;
    },
    // The order matters: if `editProfile` rejects, nothing after it runs, so the form stays open
    // with its entries and no success is reported.
    async save() {
      await editProfile(this.edited!);
      // Reads the wallet before the form closes, so that the rows that replace the form show the
      // name as the bank now has it.
      await this.wallet.read();
      this.edited = null;
      this.editDone = true;
    },
    // `editDone` can stay as it is, because `edit` has already cleared it: after a save, a second
    // edit that is cancelled shows no message.
    cancel() {
      this.edited = null;
    },
  });

/** The wallet's holder, who can change the name. */
export default screen(
  walletProfile,
  (vm) => (
    <Loaded reading={vm.wallet}>
      {(wallet) => (
        <>
          {vm.editDone && <p role="status">{nls.updated}</p>}
          {vm.edited ? (
            <FormPage submit={generic.common.save} onSubmit={vm.save} onCancel={vm.cancel}>
              <FormSection heading={nls.personalInformation}>
                <TextField
                  label={nls.firstName}
                  required
                  maxLength={80}
                  rule={nameRule(nls.invalidFirstName)}
                  {...field(vm.edited, "firstName")}
                />
                <TextField
                  label={nls.lastName}
                  required
                  maxLength={80}
                  rule={nameRule(nls.invalidLastName)}
                  {...field(vm.edited, "lastName")}
                />
              </FormSection>
            </FormPage>
          ) : (
            <PageSection
              heading={nls.personalInformation}
              aside={
                <Button variant="subtle" onClick={() => vm.edit(wallet)}>
                  {generic.common.edit}
                </Button>
              }
            >
              <Rows
                rows={[
                  { label: nls.name, value: format(generic.common.name, wallet) },
                  { label: nls.dateOfBirth, value: wallet.dob },
                  { label: nls.lastLoginTime, value: vm.lastLogin && new Date(vm.lastLogin).toUTCString() },
                ]}
              />
            </PageSection>
          )}
          <PageSection heading={nls.contactInformation}>
            <Rows
              rows={[
                { label: nls.email, value: wallet.emailId },
                { label: nls.phoneNumber, value: wallet.mobileNo },
              ]}
            />
          </PageSection>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.heading, reads: "wallet" },
);
