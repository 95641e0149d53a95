import { Button } from "@mantine/core";
import { nls } from "@/components/widgets/calculators/calculator.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { Amount } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { calculate } from "../calculator";
import { LoanTerms, loanCalculator } from "../loan-terms";

const { labels, validate } = nls.calculator;

interface Schedule {
  loanScheduleDetails: { installmentAmount: Amount }[];
}

const instalments = loanCalculator({
  heading: labels.pageHeaderLoan,
  sample: "loan-calculator",
  amounts: ["principalAmount"],
  ask: (amounts, terms) => calculate<Schedule>("mortgage/schedule", { ...amounts, ...terms }),
});

/** What a loan costs each month. */
export default screen(instalments, ({ bounds, input, terms, result, reset }, dashboard) => (
  <Loaded reading={bounds}>
    {(known) => (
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
              currency={known.currency}
              {...known.amount}
              {...field(input, "principalAmount", result.clear)}
            />
            <LoanTerms bounds={known} terms={terms} onChange={result.clear} />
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
