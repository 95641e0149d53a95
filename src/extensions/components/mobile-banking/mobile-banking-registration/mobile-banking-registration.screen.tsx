/*
 * Shows the current registration and the form for changing it. The status decides which actions
 * are offered, and the chosen action decides which further fields appear. Submitting leads to the
 * review, which does the sending. The whole form waits for the registration, because its rows,
 * options and preselected accounts are read from it.
 */
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../mobilebankingregistration.texts";
import { actionsFor } from "./actions";
import { registrationRows } from "./registration-rows";
import { nls as details } from "./texts";
import { mobileBankingRegistration, mobileNumberFault } from "./view-model";

const { mobreg: labels } = nls;

/**
 * Registering shows both account fields, but the secondary one is required just when it is itself
 * the thing to change, so a customer can register without it. Where no secondary account is
 * registered, "none" is passed as the preselection, which keeps the field empty rather than filled
 * with some other account. For example, "MB" hides both accounts and asks for the new number,
 * which `mobileNumberFault` checks.
 */
export default screen(
  mobileBankingRegistration,
  (vm) => (
    <Loaded reading={vm.registration}>
      {(registration) => (
        <FormPage submit={generic.common.review} onSubmit={vm.review}>
          <PageSection heading={details.customer}>
            <Rows rows={registrationRows(registration)} />
          </PageSection>
          <FormSection>
            <SelectField
              label={labels.status}
              required
              placeholder={labels.placeholder}
              options={actionsFor(registration.status)}
              {...field(vm, "action")}
            />
            {vm.asksFor("primary") && (
              <AccountInput label={labels.primaryacntnum} required preselected={registration.primaryAccount} {...field(vm, "primary")} />
            )}
            {vm.asksFor("secondary") && (
              <AccountInput
                label={labels.secndryactnum}
                required={vm.action === "secondary"}
                preselected={registration.secondaryAccount ?? "none"}
                {...field(vm, "secondary")}
              />
            )}
            {vm.action === "MB" && (
              <TextField
                label={labels.newmobilenum}
                required
                help={labels.enterHint}
                inputMode="numeric"
                maxLength={10}
                rule={mobileNumberFault}
                {...field(vm, "newMobileNumber")}
              />
            )}
          </FormSection>
          <small>
            <p>{labels.line2}</p>
            <p>{labels.line3}</p>
            <p>{labels.line4}</p>
            <p>{labels.line5}</p>
            <p>{labels.line6}</p>
          </small>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: labels.mobile, reads: "registration" },
);
