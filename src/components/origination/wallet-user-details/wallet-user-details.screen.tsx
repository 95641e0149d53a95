/*
 * Collects the holder's details, has the e-mail address confirmed by a code, and then creates the
 * wallet. `submit` runs twice for a new address: the first run sends the code and sets
 * `checkedAt`, which shows the code entry, and the second, started by `confirmed`, creates the
 * wallet. `confirmedEmail` tells the two runs apart. Differing passwords take another path: the
 * password field reports them, and a dialog shows until it is closed.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { Modal } from "@/framework/elements/api/display/modal";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { CodeResource } from "@/framework/elements/api/forms/verification";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nameRule } from "../person-name";
import { nls as messages } from "../wallet-messages.texts";
import type { WalletSignUp } from "../wallet-product/wallet-product.screen";
import { claimMoney, createWallet, sendEmailCode, type WalletHolder } from "../wallet-sign-up";
import { nls } from "./texts";

/** Code for a salutation that the user enters. */
const other = "OTH";

/**
 * `ownSalutation` exists just for the form; `submit` takes it out and merges it into `salutation`
 * before the record is sent.
 */
const newHolder = (): WalletHolder & { ownSalutation: string } => ({
  salutation: "",
  ownSalutation: "",
  firstName: "",
  lastName: "",
  gender: "",
  birthDate: "",
  isMarketingConsent: false,
  email: "",
  password: "",
});

const userDetails = ({ name, rootModel, dashboard }: ComponentParams<object, WalletSignUp>) =>
  viewModel({
    holder: observable(newHolder()),
    salutations: reading(() => enumeration("salutation")),
    genders: reading(() => enumeration("gender")),
    /** The resource that checks the code for the e-mail address. Null until the code is sent. */
    checkedAt: null as CodeResource | null,
    confirmedEmail: "",
    /** True if the user has tried to send the form with two different passwords. */
    differ: false,
    // Forward can reach this page as well as the code page, so it needs the same check. Otherwise
    // the sign-up could be finished although the number now entered never got a code.
    opened() {
      if (rootModel.isOvertaken) dashboard.hideDetails();
    },
    async submit() {
      const { ownSalutation, ...holder } = this.holder;
      if (holder.email !== this.confirmedEmail) {
        this.confirmedEmail = ""; // the bank only accepts the last address to which it has sent a code
        this.checkedAt = await sendEmailCode(holder.email);
        return;
      }
      // With the salutation "OTH" and the user's own "Prof", "Prof" is sent. If the user's own is
      // left empty, "OTH" is sent.
      const { walletId } = await createWallet({ ...holder, salutation: ownSalutation || holder.salutation });
      // Not awaited, so a slow or failed claim doesn't keep the holder from the next page. The
      // empty `catch` keeps a failure from becoming an unhandled rejection.
      if (walletId) claimMoney(walletId.value).catch(() => {}); // the holder can claim it in the wallet, too
      await rootModel.next(name);
    },
    // `confirmedEmail` has to be set before `submit`, which would otherwise send another code
    // instead of creating the wallet. It stays set if creating the wallet fails, so a new try with
    // the same address needs no further code.
    async confirmed() {
      this.checkedAt = null;
      this.confirmedEmail = this.holder.email;
      await this.submit();
    },
    // `confirmedEmail` stays empty here, so the next `submit` sends a new code.
    cancelled() {
      this.checkedAt = null;
    },
    // Called by the password field, not by `submit`, which makes no comparison of the two
    // passwords itself.
    tellDifference() {
      this.differ = true;
    },
    closeDifference() {
      this.differ = false;
    },
  });

/** The personal details of the wallet's holder, with the e-mail address and password for the login. */
export default screen(
  userDetails,
  (vm) => {
    const { holder } = vm;
    return (
      <>
        <FormPage submit={nls.submit} onSubmit={vm.submit}>
          <FormSection help={nls.personalInformation}>
            <SelectField
              label={nls.salutation}
              required={messages.salutation}
              describes
              options={vm.salutations}
              {...field(holder, "salutation", () => {
                // `submit` prefers the user's own salutation. Without this, an earlier "Prof"
                // would still be sent after the user chose another salutation, although its field
                // is no longer shown.
                holder.ownSalutation = "";
              })}
            />
            {holder.salutation === other && <TextField label={nls.ownSalutation} maxLength={20} {...field(holder, "ownSalutation")} />}
            <TextField
              label={nls.firstName}
              required={messages.firstName}
              maxLength={80}
              rule={nameRule(messages.firstName)}
              {...field(holder, "firstName")}
            />
            <TextField
              label={nls.lastName}
              required={messages.lastName}
              maxLength={80}
              rule={nameRule(messages.lastName)}
              {...field(holder, "lastName")}
            />
            <SelectField label={nls.gender} required={messages.gender} options={vm.genders} {...field(holder, "gender")} />
            <BirthDateField label={nls.birthDate} required={messages.birthDate} {...field(holder, "birthDate")} />
          </FormSection>
          <FormSection>
            <TextField
              label={nls.email}
              help={nls.emailHelp}
              required={messages.email}
              invalid={messages.email}
              validator="EMAIL"
              autoComplete="username"
              autoCapitalize="none"
              {...field(holder, "email")}
            />
          </FormSection>
          {/* In a section of its own, the password has its rules next to it. */}
          <FormSection>
            <NewPassword
              label={nls.password}
              required={messages.passwordBlank}
              repeat={nls.confirmPassword}
              mismatch={nls.passwordMismatch}
              onDiffer={vm.tellDifference}
              owner={{ ...holder, userName: holder.email }}
              {...field(holder, "password")}
            />
          </FormSection>
          <FormSection>
            <CheckboxField label={nls.marketingConsent} {...field(holder, "isMarketingConsent")} />
          </FormSection>
        </FormPage>
        {vm.differ && (
          <Modal title={origination.common.error} size="sm" onClose={vm.closeDifference}>
            <p>{nls.differ}</p>
            <Button onClick={vm.closeDifference}>{origination.common.ok}</Button>
          </Modal>
        )}
        {vm.checkedAt && (
          <Component
            name="otp-verification"
            family="base-components"
            params={{ baseUrl: vm.checkedAt, message: nls.emailCode, callback: vm.confirmed, cancelCallback: vm.cancelled }}
          />
        )}
      </>
    );
  },
  { heading: nls.header, reads: ["salutations", "genders"] },
);
