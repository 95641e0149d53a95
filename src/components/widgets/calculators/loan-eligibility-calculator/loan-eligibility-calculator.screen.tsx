/*
 * Sends income, expenses, a term and an interest rate to the `loanEligibility` calculation and
 * shows the amount that could be lent with its average instalment. `loanCalculator` supplies the
 * state: it loads the bounds, holds the entries and turns the amounts into values with a currency.
 * The form is shown once the bounds are loaded, and each field clears the previous result when it
 * changes. A result also brings a button to the bank's products.
 */
import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { Calculation } from "../calculation";
import { calculate } from "../calculator";
import { Frame } from "../frame";
import { LoanTerms, loanCalculator } from "../loan-terms";
import { nls } from "./texts";

const { loanEligibilityCalculator: labels, validate } = nls;

/**
 * Both amounts carry their own currency, so they are shown as they come. The instalment is turned
 * into text first, because it's placed inside a sentence.
 */
interface Eligibility {
  eligibleAmount: Amount;
  averageInstallment: Amount;
}

/**
 * The names in `amounts` are also the keys of the request, so renaming one changes what is sent.
 */
const eligibility = loanCalculator({
  sample: "loan-eligibility-calculator",
  amounts: ["grossMonthlyIncomeAmount", "monthlyExpenseAmount"],
  // Both groups are merged into one flat object, with `tenure` and `interestRate` next to the two
  // amounts.
  ask: (amounts, terms): Promise<Eligibility> => calculate("loanEligibility", { ...amounts, ...terms }),
});

/** Calculates how much the bank would lend, based on income and expenses. */
export default screen(
  eligibility,
  ({ bounds, input, terms, result }) => (
    <Frame heading={labels.header}>
      <Loaded reading={bounds}>
        {(known) => (
          <Calculation
            submit={labels.calculate}
            result={result}
            shown={({ eligibleAmount, averageInstallment }) => (
              <>
                <Rows
                  rows={[
                    { label: labels.eligibleAmount, value: eligibleAmount },
                    { label: labels.averageInstallment, value: format(labels.perMonthAmount, { amount: valueAsText(averageInstallment) }) },
                  ]}
                />
                <ScreenButton to="bank-products" variant="light" mt="md">
                  {labels.loanOffersText}
                </ScreenButton>
              </>
            )}
          >
            <AmountInput
              label={labels.avgMonthlyIncome}
              required={validate.amount}
              currency={known.currency}
              {...field(input, "grossMonthlyIncomeAmount", result.clear)}
            />
            <AmountInput
              label={labels.avgMonthlyExpense}
              required={validate.amount}
              currency={known.currency}
              min={0}
              {...field(input, "monthlyExpenseAmount", result.clear)}
            />
            <LoanTerms bounds={known} terms={terms} onChange={result.clear} missing={validate} label={labels.for} parts={["years"]} />
          </Calculation>
        )}
      </Loaded>
    </Frame>
  ),
  { heading: () => labels.pageHeader, reads: "bounds" },
);
