/*
 * Shows the risk categories as radio options, explains the chosen one and saves it for an
 * investment account. The form waits for the categories, while the meanings only add a row once
 * they are there. The category's name ties everything together: it is the option's value, the key
 * of its meaning, the way to find its allocation and what is saved. After saving, the confirmation
 * screen takes over.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchRiskCategories } from "@/records/mutual-funds";
import { AllocationBar } from "../allocation-bar";
import { nls } from "../mutual-funds.texts";
import { confirmRiskProfile, fetchMeanings, type ProfiledAccount, savedProfile } from "../risk-profiles";

/**
 * The categories are offered by ascending priority, so priorities 3, 1, 2 appear as 1, 2, 3.
 * toSorted returns a new array and leaves the fetched one as it was, in case it is used elsewhere.
 */
const chooseRiskProfile = ({ params, dashboard }: ComponentParams<{ investmentAccount: ProfiledAccount }>) =>
  viewModel({
    investmentAccount: params.investmentAccount,
    categories: reading(async () => (await fetchRiskCategories()).toSorted((one, other) => one.priority - other.priority)),
    meanings: reading(fetchMeanings),
    profile: "",
    // Needs an investment account that has a value; the ! only tells the compiler so. The profile
    // comes from the radio field, which is required.
    async save() {
      const answer = await confirmRiskProfile(this.investmentAccount.value!, this.profile);
      const rows = [
        { label: nls.riskProfileTitle, value: this.profile },
        { label: nls.line1, value: this.investmentAccount },
      ];
      // Runs only after the save has succeeded, because the confirmation is built from its answer.
      // If the call is rejected, the customer stays on the form.
      await dashboard.loadComponent("confirm-screen", confirmParams(answer, savedProfile(this.profile), rows));
    },
  });

/** Lets customers choose their risk profile themselves, e.g. if they disagree with the calculated one. */
export default screen(
  chooseRiskProfile,
  (vm, dashboard) => (
    <Loaded reading={vm.categories}>
      {(categories) => {
        // Undefined until an option is chosen, which keeps the allocation section hidden. It is
        // looked up again on each render, so the bar and the meaning follow the radio field.
        const chosen = categories.find(({ riskProfileCategory }) => riskProfileCategory === vm.profile);
        return (
          <FormPage submit={nls.save} onSubmit={vm.save} onBack={dashboard.hideDetails}>
            <Rows rows={[{ label: nls.line1, value: vm.investmentAccount }]} />
            <FormSection>
              <RadioField
                label={nls.selectRiskProfile}
                required={nls.validatorMessage}
                options={categories.map(({ riskProfileCategory }) => ({ value: riskProfileCategory, label: riskProfileCategory }))}
                {...field(vm, "profile")}
              />
            </FormSection>
            {chosen && (
              <PageSection heading={nls.assetAllocation}>
                {vm.meanings.value?.[vm.profile] && (
                  <Rows rows={[{ label: format(nls.investor, { investor: vm.profile }), value: vm.meanings.value[vm.profile] }]} />
                )}
                <AllocationBar label={nls.assetAllocation} allocations={chosen.riskProfileAllocations} />
              </PageSection>
            )}
          </FormPage>
        );
      }}
    </Loaded>
  ),
  { heading: nls.riskProfileTitle, reads: ["categories", "meanings"] },
);
