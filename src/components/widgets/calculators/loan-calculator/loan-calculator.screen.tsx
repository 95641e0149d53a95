import { Button } from "@mantine/core";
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
import type { Amount } from "@/framework/elements/api/value";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/calculator";
import { calculate, calculator, fetchLocalCurrency, fetchRanges, inCurrency, type Terms } from "../calculator";

const { labels, validate } = nls.calculator;

interface Schedule {
  loanScheduleDetails: { installmentAmount: Amount }[];
}

const blank: Terms & { principal: number | null } = { principal: null, tenure: { year: null, month: null, day: null }, interestRate: null };

const loanCalculator = ({ dashboard }: ComponentParams) => {
  const about = reading(async () => {
    const [{ bankConfigurationDTO }, ranges] = await Promise.all([
      fetchLocalCurrency("loan-calculator"),
      fetchRanges("LOAN", ["amount", "year", "interest"]),
    ]);
    return { currency: bankConfigurationDTO.localCurrency, ranges };
  });
  return {
    about,
    ...calculator(blank, ({ principal, tenure, interestRate }) =>
      calculate<Schedule>("mortgage/schedule", { principalAmount: inCurrency(principal, about.value!.currency), tenure, interestRate }),
    ),
    opened() {
      if (!dashboard.isDashboard) dashboard.headerName = labels.pageHeaderLoan;
      about.read();
    },
  };
};

/** What a loan costs each month. */
export default screen(loanCalculator, ({ about, input, result, reset }, dashboard) => (
  <Loaded reading={about}>
    {({ currency, ranges }) => (
      <>
        <FormPage
          heading={dashboard.isDashboard ? labels.loanHeader : undefined}
          submit={labels.calculate}
          onSubmit={() => result.read()}
          onCancel={null}
          more={
            <Button size="md" variant="default" onClick={reset}>
              {labels.clear}
            </Button>
          }
        >
          <FormSection>
            <AmountInput
              label={labels.loanAmount}
              required={validate.principleAmountError}
              currency={currency}
              {...ranges.amount}
              {...field(input, "principal", result.clear)}
            />
            <TenureField
              label={labels.tenure}
              required={validate.tenureError}
              parts={["years", "months"]}
              min={{ years: ranges.year.min }}
              max={{ years: ranges.year.max }}
              {...field(input, "tenure", result.clear)}
            />
            <NumberField
              label={labels.interestRate}
              required={validate.interestError}
              precision={2}
              unit="%"
              help={format(validate.helpInstruction, ranges.interest)}
              {...ranges.interest}
              {...field(input, "interestRate", result.clear)}
            />
          </FormSection>
        </FormPage>
        <Results reading={result}>
          <Loaded reading={result}>
            {({ loanScheduleDetails }) => (
              <PageSection>
                <Rows
                  rows={[
                    { label: labels.installmentAmt, value: loanScheduleDetails[0]?.installmentAmount },
                    { label: labels.noOfInstallments, value: loanScheduleDetails.length },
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
