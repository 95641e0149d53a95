/*
 * Leads through two stages that depend on `registrationId`. While it is empty, a form asks for the
 * account type and then for the fields that belong to it; changing the type clears the other
 * entries through `startAgain`. Submitting calls `register`, and the ID it stores replaces the
 * form with the check of the verification code. Once the code is confirmed, the view model opens
 * the screen for choosing a username and password.
 */
import { CodeCheck } from "@/framework/elements/api/access/code-check";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { AccountFields, CardFields } from "./account-fields";
import { nls } from "./texts";
import { userCredentials } from "./view-model";

const { buttons, messages, pagetitle } = nls;

/** Registers a customer for online banking, who is identified by an account or a card. */
export default screen(
  userCredentials,
  (vm) =>
    vm.registrationId ? (
      <CodeCheck registrationId={vm.registrationId} onConfirmed={vm.confirmed} />
    ) : (
      <FormPage submit={buttons.continueButton} onSubmit={vm.register} onCancel={toLogin}>
        <FormSection heading={pagetitle.getOnline} help={`${messages.haveAcct} ${messages.accountDetail}`}>
          <SelectField
            label={messages.accountType}
            required
            options={vm.accountTypes}
            {...field(vm.details, "accountType", vm.startAgain)}
          />
          {vm.details.accountType && (vm.isCard ? <CardFields details={vm.details} /> : <AccountFields details={vm.details} />)}
        </FormSection>
      </FormPage>
    ),
  { heading: nls.headerName },
);
