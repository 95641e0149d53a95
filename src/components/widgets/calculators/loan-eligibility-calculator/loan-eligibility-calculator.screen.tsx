import { format } from "@/framework/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type Amount, textOf } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { calculate } from "../calculator";
import { LoanTerms, loanCalculator } from "../loan-terms";
import { nls } from "./texts";

const { loanEligibilityCalculator: labels } = nls;

interface Eligibility {
  eligibleAmount: Amount;
  averageInstallment: Amount;
}

const eligibility = loanCalculator({
  heading: labels.pageHeader,
  sample: "loan-eligibility-calculator",
  amounts: ["grossMonthlyIncomeAmount", "monthlyExpenseAmount"],
  ask: (amounts, terms) => calculate<Eligibility>("loanEligibility", { ...amounts, ...terms }),
});

/** How much the bank would lend to a household. */
export default screen(eligibility, ({ bounds, input, terms, result }, dashboard) => (
  <Loaded reading={bounds}>
    {(known) => (
      <>
        <FormPage
          heading={dashboard.isDashboard ? labels.header : undefined}
          submit={labels.calculate}
          onSubmit={() => result.read()}
          onCancel={null}
        >
          <FormSection>
            <AmountInput
              label={labels.avgMonthlyIncome}
              required
              currency={known.currency}
              {...field(input, "grossMonthlyIncomeAmount", result.clear)}
            />
            <AmountInput
              label={labels.avgMonthlyExpense}
              required
              currency={known.currency}
              min={0}
              {...field(input, "monthlyExpenseAmount", result.clear)}
            />
            <LoanTerms bounds={known} terms={terms} onChange={result.clear} label={labels.for} parts={["years"]} />
          </FormSection>
        </FormPage>
        <Results reading={result}>
          <Loaded reading={result}>
            {({ eligibleAmount, averageInstallment }) => (
              <PageSection>
                <Rows
                  rows={[
                    { label: labels.eligibleAmount, value: eligibleAmount },
                    { label: labels.averageInstallment, value: format(labels.perMonthAmount, { amount: textOf(averageInstallment) }) },
                  ]}
                />
              </PageSection>
            )}
          </Loaded>
        </Results>
      </>
    )}
  </Loaded>
));
