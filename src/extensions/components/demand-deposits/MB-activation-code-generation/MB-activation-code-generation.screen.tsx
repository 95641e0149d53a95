/*
 * Makes the bank send an activation code for mobile banking. The customer's contacts are read
 * first, because the form shows the mobile number without letting it be edited. Submitting hands
 * these contacts to `request`, which adds the chosen account and its branch, and opens the
 * confirmation screen with the bank's answer.
 */
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls as registration } from "@/components/mobile-banking/mobile-app-registration-deregistration/texts";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { type Contacts, fetchOwnContacts } from "@/records/parties";
import { nls } from "./texts";

/**
 * An account without a branch code falls back to the default, so the query gets a string in either
 * case.
 */
const activationRequest = (phoneNumber: string, accountNumber: string, branchCode = ""): Promise<Answer> =>
  baseService.fetch({
    url: "mbservice/activate",
    query: { phoneNumber, accountNumber, branchCode },
    version: "cz/v1",
    throttle: false, // each request makes the bank send a code
  });

/**
 * `account` is null until the account field sets it; the field picks the first account by itself.
 */
const activationCode = ({ dashboard }: ComponentParams) =>
  viewModel({
    account: null as Account | null,
    contacts: reading(fetchOwnContacts),

    // The contacts come as an argument because the form exists only once they are loaded, so they
    // needn't be checked here.
    async request({ mobile }: Contacts) {
      // Relies on the required account field: called without an account, this line would throw.
      const { id, branchCode } = this.account!;
      // If the request fails, the method ends here and the confirmation screen isn't opened.
      const transactionResponse = await activationRequest(mobile ?? "", id.value, branchCode);
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: nls.MBactivationcodegeneration,
        successMessage: registration.confirmMessage,
        home: registration.ok,
      });
    },
  });

export default screen(
  activationCode,
  (vm) => (
    <Loaded reading={vm.contacts}>
      {(contacts) => (
        <FormPage sendsNothing={false} onSubmit={() => vm.request(contacts)}>
          <FormSection>
            <ReadOnly label={nls.mobileNumber} value={contacts.mobile} />
            <AccountInput required preselected="first" {...field(vm, "account")} leadsOn />
            {vm.account?.branchCode && <ReadOnly label={nls.branch} value={vm.account.branchCode} />}
          </FormSection>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: nls.MBactivationcodegeneration, reads: "contacts" },
);
