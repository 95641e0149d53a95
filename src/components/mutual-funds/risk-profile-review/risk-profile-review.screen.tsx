/*
 * Shows the calculated risk profile with its asset allocation, and saves it when the customer
 * confirms. Customers who disagree get a dialogue: `disagree` opens it, `stay` closes it, and
 * `goOn` carries out the option held in `instead`. That option leads either to choosing a profile
 * or back to the questionnaire, which is reset through `rootModel`.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchRiskCategories } from "@/records/mutual-funds";
import { AllocationBar } from "../allocation-bar";
import { nls } from "../mutual-funds.texts";
import { confirmRiskProfile, type ProfiledAccount, savedProfile } from "../risk-profiles";

interface Params {
  investmentAccount: ProfiledAccount;
  riskProfileCategory: string;
}

/**
 * `rootModel` is the questionnaire's view model, which passes itself along when it opens this
 * screen. Just its `begin` is needed here.
 */
const riskProfileReview = ({ params, rootModel, dashboard }: ComponentParams<Params, { begin: () => void }>) =>
  viewModel({
    ...params,
    categories: reading(fetchRiskCategories),
    disagrees: false,
    instead: "choose" as "choose" | "again",
    // Opens the dialogue. `instead` isn't reset, so an option picked earlier is still selected
    // when the dialogue opens again.
    disagree() {
      this.disagrees = true;
    },
    stay() {
      this.disagrees = false;
    },
    // Closes the dialogue before moving on, so that it isn't open if the customer comes back to
    // this screen.
    goOn() {
      this.disagrees = false;
      if (this.instead === "choose") dashboard.loadComponent("choose-risk-profile", { investmentAccount: this.investmentAccount });
      else {
        // Resets the questionnaire before returning to it. Without this call, customers would find
        // the last question and their old answers there.
        rootModel.begin();
        dashboard.hideDetails();
      }
    },
  });

/** The risk profile that results from the answers. Customers who disagree can choose one themselves, or answer again. */
export default screen(
  riskProfileReview,
  (vm) => {
    // The category is known at once from the parameters, while its allocation has to be looked up
    // by name in the categories that are read. If no category has that name, the bar gets an empty
    // list. Confirming sends the category shown here, for the account shown here.
    const { investmentAccount, riskProfileCategory, categories } = vm;
    return (
      <>
        <Review
          {...savedProfile(riskProfileCategory)}
          submit={nls.button1}
          more={
            <Button variant="default" size="md" onClick={vm.disagree}>
              {nls.button2}
            </Button>
          }
          rows={[
            { label: nls.line2, value: riskProfileCategory, main: true },
            { label: nls.line1, value: investmentAccount },
          ]}
          onConfirm={() => confirmRiskProfile(investmentAccount.value!, riskProfileCategory)}
        >
          <PageSection heading={nls.line3}>
            <p>{nls.createText1}</p>
            <Loaded reading={categories}>
              {(all) => (
                <AllocationBar
                  label={nls.assetAllocation}
                  allocations={all.find((one) => one.riskProfileCategory === riskProfileCategory)?.riskProfileAllocations ?? []}
                />
              )}
            </Loaded>
            <p>{nls.createText2}</p>
          </PageSection>
        </Review>
        {vm.disagrees && (
          <Modal title={nls.modalWindowHeader} size="sm" onClose={vm.stay}>
            <FormPage sendsNothing submit={nls.ok} onSubmit={vm.goOn} onCancel={vm.stay}>
              <RadioField
                label={nls.modalWindowHeader}
                options={[
                  { value: "choose", label: nls.popUpOption1 },
                  { value: "again", label: nls.popUpOption2 },
                ]}
                {...field(vm, "instead")}
              />
            </FormPage>
          </Modal>
        )}
      </>
    );
  },
  { reads: "categories" },
);
