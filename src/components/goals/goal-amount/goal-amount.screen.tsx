/*
 * Asks for the amount of a planned goal and passes the goal on with that amount. The goal arrives
 * in the screen's params and is never changed: the form edits an observable copy of the amount,
 * and submitting builds a new goal from both. A flag in the params decides whether the calculator
 * or the account opening comes next. Product limits supply the currency, the validation rule and
 * the hint below the field.
 */
import { observable } from "mobx";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { goBack } from "@/framework/elements/core/dashboard/covers";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { boundsOf, goalAmountError, nameOf, type PlannedGoal, pictureOf } from "../goal";
import { nls } from "../goal-category-select/texts";
import { nls as common } from "../goals.texts";

const texts = nls.goal.calculator;

interface Params {
  transferDTO: PlannedGoal;
  isCalculationRequired?: boolean;
}

/** The second step to a goal: its amount. */
export default screen(
  ({ params: { transferDTO, isCalculationRequired }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      planned: transferDTO,
      entered: observable({ goalAmount: transferDTO.goalAmount ?? null }),
      // Reads the amount through `this`, though the view passes the method on without its object,
      // so it has to stay bound to the view model.
      proceed() {
        // The assertion relies on the form: the amount is null until it's entered, and the field
        // is required.
        const transferred = { transferDTO: { ...transferDTO, goalAmount: this.entered.goalAmount! } };
        // Without the flag the calculator is skipped, and the goal arrives at "create-goal" with
        // an amount but no new calculation.
        return dashboard.loadComponent(isCalculationRequired ? "goal-calculator" : "create-goal", transferred);
      },
    }),
  ({ planned, entered, proceed }, dashboard) => {
    // A minimum of 0 or a missing maximum leaves its part out of the hint. With 0 and 5000, only
    // the maximum is shown, without a dash.
    const { currency, min, max } = boundsOf(planned.product);
    return (
      <FormPage
        sendsNothing
        submit={texts.proceed}
        onSubmit={proceed}
        onBack={dashboard.hideDetails}
        onCancel={() => goBack(planned.subCategory ? 3 : 2)}
      >
        <PageSection
          heading={texts.great}
          caption={format(texts.chosen, { categoryName: nameOf(planned) })}
          aside={<Portrait name={planned.category.categoryName} picture={pictureOf(planned.category)} size="lg" />}
        >
          {texts.toAchieve}
        </PageSection>
        <FormSection>
          <AmountInput
            label={texts.amount}
            required={common.invalidAmount}
            tooLow={common.invalidAmount}
            currency={currency}
            rule={(amount) => goalAmountError(planned.product, amount!)}
            help={[
              min > 0 && format(texts.min, { minAmount: valueAsText({ amount: min, currency }) }),
              max && format(texts.max, { maxAmount: valueAsText({ amount: max, currency }) }),
            ]
              .filter(Boolean)
              .join(" – ")}
            {...field(entered, "goalAmount")}
          />
        </FormSection>
      </FormPage>
    );
  },
  { heading: texts.amount_title },
);
