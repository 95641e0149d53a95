import { format } from "@/framework/base-models/formatters";
import { AmountInput } from "@/framework/elements/api/amount-input";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { NumberField } from "@/framework/elements/api/number-field";
import { PageSection } from "@/framework/elements/api/page-section";
import { reading } from "@/framework/elements/api/reading";
import { Results } from "@/framework/elements/api/results";
import { Rows } from "@/framework/elements/api/rows";
import { TenureField } from "@/framework/elements/api/tenure-field";
import { type Amount, textOf } from "@/framework/elements/api/value";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-eligibility-calculator";
import { calculate, calculator, fetchLocalCurrency, fetchRanges, inCurrency, type Terms } from "../calculator";

const { loanEligibilityCalculator: labels } = nls;
const { validate } = labels;

interface Eligibility {
  eligibleAmount: Amount;
  averageInstallment: Amount;
}

const blank: Terms & { income: number | null; expenses: number | null } = {
  income: null,
  expenses: null,
  tenure: { year: null, month: null, day: null },
  interestRate: null,
};

const eligibilityCalculator = ({ dashboard }: ComponentParams) => {
  const about = reading(async () => {
    const [{ bankConfigurationDTO }, ranges] = await Promise.all([
      fetchLocalCurrency("loan-eligibility-calculator"),
      fetchRanges("LOAN", ["year", "interest"]),
    ]);
    return { currency: bankConfigurationDTO.localCurrency, ranges };
  });
  return {
    about,
    ...calculator(blank, ({ income, expenses, tenure, interestRate }) => {
      const { currency } = about.value!;
      return calculate<Eligibility>("loanEligibility", {
        grossMonthlyIncomeAmount: inCurrency(income, currency),
        monthlyExpenseAmount: inCurrency(expenses, currency),
        tenure,
        interestRate,
      });
    }),
    opened() {
      if (!dashboard.isDashboard) dashboard.headerName = labels.pageHeader;
      about.read();
    },
  };
};

/** How much the bank would lend to a household. */
export default screen(eligibilityCalculator, ({ about, input, result }, dashboard) => (
  <Loaded reading={about}>
    {({ currency, ranges }) => (
      <>
        <FormPage
          heading={dashboard.isDashboard ? labels.header : undefined}
          submit={labels.calculate}
          onSubmit={() => result.read()}
          onCancel={null}
        >
          <FormSection>
            <AmountInput label={labels.avgMonthlyIncome} required currency={currency} {...field(input, "income", result.clear)} />
            <AmountInput
              label={labels.avgMonthlyExpense}
              required
              currency={currency}
              min={0}
              {...field(input, "expenses", result.clear)}
            />
            <TenureField
              label={labels.for}
              required={validate.emptyYear}
              parts={["years"]}
              min={{ years: ranges.year.min }}
              max={{ years: ranges.year.max }}
              {...field(input, "tenure", result.clear)}
            />
            <NumberField
              label={labels.interestRate}
              required={validate.emptyInterest}
              precision={2}
              unit="%"
              {...ranges.interest}
              {...field(input, "interestRate", result.clear)}
            />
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
