/*
 * Shows one third-party application at a time, with tabs to switch between them and a form to
 * grant or revoke its access. The fields write straight into the view model's current consent, so
 * switching tabs swaps the record behind the form. Submitting hands over to the view model's
 * review step.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field, partOfList } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";
import { thirdPartyConsents } from "./view-model";

const { labels } = nls;

/**
 * The values are the booleans stored in the consent's granted property, so the radio field can be
 * bound to it without conversion.
 */
export const states = [
  { value: true, label: labels.granted },
  { value: false, label: labels.revoked },
];

/**
 * The consent is null until the view model's opened() has copied the loaded data. Meanwhile
 * nothing is drawn, and the empty state appears only if the loaded list has no entries. The key on
 * the form makes React build a new one for another application, so no field state carries over.
 * The checkbox groups share one accounts list: partOfList gives a group the IDs among its own
 * options, so ticking a savings account leaves the chosen deposits in place.
 */
export default screen(
  thirdPartyConsents,
  (vm) => (
    <Loaded reading={vm.consents}>
      {([consents, accounts]) =>
        vm.consent ? (
          <NavBar
            label={labels.mappedAccessPoints}
            options={consents.map(({ accessPointId: id, description: label }) => ({ id, label }))}
            value={vm.consent.accessPointId}
            onChange={vm.choose}
          >
            <FormPage key={vm.consent.accessPointId} submit={generic.common.review} onSubmit={vm.review}>
              <FormSection>
                <RadioField label={labels.applicationAccess} options={states} {...field(vm.consent, "granted")} />
                {vm.consent.granted && <SwitchField label={labels.mapAllTransactions} {...field(vm.consent, "allTransactions")} />}
              </FormSection>
              {vm.consent.granted && (
                <FormSection>
                  {accounts.map(({ kind, options }) => (
                    <CheckboxGroup
                      key={kind}
                      label={labels[kind]}
                      options={options}
                      {...partOfList(field(vm.consent!, "accounts"), (id) => options.some(({ value }) => value === id))}
                    />
                  ))}
                  {!accounts.length && labels.noAccountsMessage}
                </FormSection>
              )}
            </FormPage>
          </NavBar>
        ) : (
          !consents.length && <EmptyState title={labels.accessPointNotAvailable} />
        )
      }
    </Loaded>
  ),
  { heading: nls.labels.headerName },
);
