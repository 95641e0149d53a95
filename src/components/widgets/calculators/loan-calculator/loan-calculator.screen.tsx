import { Button } from "@mantine/core";
import { AmountInput } from "@/framework/elements/api/amount-input";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { PageSection } from "@/framework/elements/api/page-section";
import { Results } from "@/framework/elements/api/results";
import { Rows } from "@/framework/elements/api/rows";
import type { Amount } from "@/framework/elements/api/value";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/calculator";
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
