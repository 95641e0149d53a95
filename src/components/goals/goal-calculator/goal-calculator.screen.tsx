/*
 * Lets a customer enter a target, savings, a tenure and a frequency, and shows which contributions
 * reach the target. Form and result are one screen: the view model's `calculated` decides which of
 * them is rendered, so a finished calculation opens the result and clearing it returns to the
 * form. From the result, a logged-in customer goes on to open the account. A visitor is sent to
 * log in first, with the figures written as strings, from which the goal is calculated again
 * afterwards.
 */
import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { format, rateText } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { useDashboard } from "@/framework/component";
import { toLoginFor } from "@/framework/elements/api/access/visitor";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { GoalFrequency } from "@/records/goals";
import { boundsOf, contributionLabel, contributionOf, frequencyOptions, goalAmountError, nameOf, type PlannedGoal } from "../goal";
import { nls as common } from "../goals.texts";
import { rateFor } from "../interest-slabs";
import { type Calculated, calculate } from "../model";
import { type EnteredTenure, wholeTenure, wrongTenure } from "../tenure";
import type { Figured } from "./figured-goal.screen";
import { nls } from "./texts";

/**
 * Payments in a year for each frequency. sharesOf scales these to the tenure, so a new frequency
 * needs an entry here.
 */
const periodsAYear = { Weekly: 52, Monthly: 12, Quarterly: 4 };

/** Returns what the customer pays until the goal is reached and what the bank adds, as amounts and in whole per cent. */
export function sharesOf({ targetAmount, initialDepositAmount, contributionAmount, tenure, frequency }: Calculated) {
  // All amounts are taken to be in the target's currency. The target has to be above zero, since
  // the percentage is divided by it.
  const { amount: target, currency } = targetAmount;
  // Only whole periods count: 1 year and 1 month of weekly payments are 13 * 52 / 12 = 56.33, thus
  // 56. A tenure shorter than one period still has one payment: a month at quarterly frequency
  // gives 0.33, which is raised to 1.
  const periods = Math.max(1, Math.floor(((tenure.year * 12 + tenure.month) * periodsAYear[frequency]) / 12));
  // For a target of 12000 with 2000 saved and 24 payments of 400, the customer pays 11600. The cap
  // matters when payments overshoot: 12 payments of 84 make 1008 for a target of 1000, and without
  // it the bank's part would be -8.
  const own = Math.min(target, sumOf([initialDepositAmount.amount, periods * contributionAmount.amount], currency));
  // In the example above, 400 of 12000 is 3.33 per cent, which becomes 3.
  const wePay = Math.round((100 * (target - own)) / target);
  // The customer's percentage is the rest to 100 and isn't rounded by itself. With shares of 99.5
  // and 0.5, separate rounding would show 100 and 1.
  return { own, added: sumOf([target, -own], currency), youPay: 100 - wePay, wePay };
}

/**
 * Turns a calculation into the strings that the screen "figured-goal" reads back. A missing
 * subcategory becomes an empty string, which that screen takes as none.
 */
const figuredOf = ({ categoryId, subCategoryId, targetAmount, initialDepositAmount, tenure, frequency }: Calculated) =>
  ({
    category: categoryId,
    part: subCategoryId ?? "",
    amount: `${targetAmount.amount}`,
    saved: `${initialDepositAmount.amount}`,
    years: `${tenure.year}`,
    months: `${tenure.month}`,
    frequency,
  }) satisfies Figured;

/** Calculates the contributions to a goal, and leads to opening its account. */
export default screen(
  ({ params: { transferDTO }, dashboard }: ComponentParams<{ transferDTO: PlannedGoal }>) => {
    // A calculation is already there if the goal comes from an address. The screen then opens with
    // the result, and the form is prefilled for a later change.
    const { category, subCategory, product, isVisitor, calculated } = transferDTO;
    const { currency } = boundsOf(product);
    // With `deep: false`, MobX tracks the replacement of each entry but not changes inside the
    // tenure, so a new tenure has to be assigned as a whole object.
    return viewModel({
      planned: transferDTO,
      entered: observable(
        {
          target: transferDTO.goalAmount ?? null,
          saved: (calculated?.initialDepositAmount.amount ?? 0) as number | null,
          tenure: { year: calculated?.tenure.year ?? null, month: calculated?.tenure.month ?? null } as EnteredTenure,
          frequency: calculated?.frequency ?? ("Monthly" as GoalFrequency),
        },
        {},
        { deep: false },
      ),
      /** The latest calculation. Null while the user enters or modifies the goal. */
      calculated: calculated ?? (null as Calculated | null),
      // Within this method, the plain name `calculate` is the imported request, not the method
      // itself, which could only be reached through `this`.
      async calculate() {
        const { target, saved, tenure, frequency } = this.entered;
        // The assignment happens after the answer has arrived and switches the view to the result.
        // If the request fails, `calculated` stays null and the form remains with its entries.
        // Empty savings are sent as 0.
        this.calculated = await calculate({
          categoryId: category.categoryId,
          subCategoryId: subCategory?.categoryId,
          targetAmount: { currency, amount: target! },
          initialDepositAmount: { currency, amount: saved ?? 0 },
          tenure: wholeTenure(tenure),
          frequency,
        });
      },
      // Leaves the entries alone, so the form reopens with what was calculated last.
      modify() {
        this.calculated = null;
      },
      // Offered only by the result, which is why `calculated` can't be null here.
      setGoal() {
        // A visitor's goal has to survive the login, so it travels as strings in the parameters
        // instead of as an object.
        if (isVisitor) return toLoginFor({ homeModule: "goals", homeComponent: "figured-goal", ...figuredOf(this.calculated!) });
        return dashboard.loadComponent("create-goal", { transferDTO: { ...transferDTO, calculated: this.calculated! } });
      },
    });
  },
  (vm) => {
    const { planned, entered, calculated } = vm;
    // The remaining amount in the form is held at 0 or above: a target of 1000 with 1500 saved
    // shows 0, while the rule for the savings reports the excess.
    const { currency } = boundsOf(planned.product);
    if (calculated) return <Result {...{ planned, calculated }} onModify={vm.modify} onSet={vm.setGoal} />;
    return (
      <FormPage losesNothing submit={nls.calculate} onSubmit={vm.calculate}>
        <FormSection heading={nls.understand}>
          <AmountInput
            label={nls.amount}
            required={common.invalidAmount}
            tooLow={common.invalidAmount}
            currency={currency}
            rule={(amount) => goalAmountError(planned.product, amount!, nls.between)}
            {...field(entered, "target")}
          />
          <AmountInput
            label={nls.saved}
            currency={currency}
            min={0}
            rule={(saved) => saved! > (entered.target ?? 0) && common.initialTooLarge}
            {...field(entered, "saved")}
          />
          <Rows
            rows={[
              { label: nls.remaining, value: { currency, amount: Math.max(0, sumOf([entered.target, -(entered.saved ?? 0)], currency)) } },
            ]}
          />
          <TenureField
            label={nls.tenure}
            required={nls.noTenure}
            invalid={common.invalidTenure}
            parts={["years", "months"]}
            rule={(tenure) => wrongTenure(tenure, planned.product)}
            {...field(entered, "tenure")}
          />
          <RadioField label={nls.frequency} options={frequencyOptions} {...field(entered, "frequency")} />
        </FormSection>
      </FormPage>
    );
  },
  { heading: nls.header },
);

interface ResultProps {
  planned: PlannedGoal;
  /**
   * Not null, because the screen renders the result only once there's a calculation.
   */
  calculated: Calculated;
  onModify: () => void;
  onSet: () => unknown;
}

/**
 * Shows the figures of the calculation, not the form's entries, so rate, contribution and shares
 * belong together. The button that sets the goal appears only where "create-goal" can be opened.
 */
function Result({ planned, calculated, onModify, onSet }: ResultProps) {
  const { targetAmount, frequency, tenure } = calculated;
  // Percentages are rounded while amounts aren't: if the bank adds 4 to reach 1000, wePay is 0 and
  // the sentence about its contribution is left out, but the chart still receives the 4.
  const { own, added, youPay, wePay } = sharesOf(calculated);
  const dashboard = useDashboard();
  return (
    <>
      <PageSection heading={format(nls.superb, { name: nameOf(planned) })}>
        <Rows
          rows={[
            { label: contributionLabel(frequency), value: contributionOf(calculated) },
            { label: nls.amount, value: targetAmount },
            { label: nls.interestRate, value: rateText(rateFor(planned.product, targetAmount.amount, tenure)) },
          ]}
        />
      </PageSection>
      <PageSection heading={nls.helping} caption={format(nls.split, { youPay, wePay })}>
        <Donut
          label={nls.amount}
          parts={[
            { name: format(nls.youPay, { yourContribution: youPay }), value: { ...targetAmount, amount: own } },
            { name: format(nls.wePay, { ourContribution: wePay }), value: { ...targetAmount, amount: added } },
          ]}
        />
        {wePay > 0 && <p>{format(nls.great, { ourContribution: wePay })}</p>}
        <p>{nls.approximate}</p>
      </PageSection>
      <Group>
        {canOpen("create-goal") && (
          <Button size="md" onClick={onSet}>
            {nls.setGoal}
          </Button>
        )}
        <Button size="md" variant="default" onClick={onModify}>
          {nls.modify}
        </Button>
        <Button size="md" variant="subtle" onClick={() => dashboard.switchModule()}>
          {nls.leave}
        </Button>
      </Group>
    </>
  );
}
