/*
 * Offers two calculations in one form: the instalment for a given term, or the term for a given
 * instalment. Both end in the same schedule request, since an entered instalment is first turned
 * into a term by `monthsToRepay`. The bounds, entries and result come from `loanCalculator`, and
 * this code adds the selected mode and a counter that recreates the fields. Switching the mode
 * resets the entries, which `ask` depends on to tell the two calculations apart.
 */
import { Button, SegmentedControl } from "@mantine/core";
import { observable } from "mobx";
import { Fragment } from "react";
import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { type ComponentParams, screen } from "@/framework/screen";
import { Calculation } from "../calculation";
import { calculate } from "../calculator";
import { nls } from "../calculator.texts";
import { Frame } from "../frame";
import { LoanInterest, LoanTerms, loanCalculator } from "../loan-terms";
import { monthsToRepay } from "./months-to-repay";

const { labels, validate } = nls.calculator;

/** The two calculations with their headings: the instalment of a loan, or how long an instalment takes to pay it off. */
const headings = { instalment: labels.pageHeaderLoan, term: labels.pageHeaderTerm };
/**
 * Derived from the keys of `headings`, which also supply the options of the segmented control, so
 * a new mode starts there.
 */
type Mode = keyof typeof headings;

interface Schedule {
  /**
   * If this is missing, the screen falls back to an empty list and shows a count of 0. The number
   * of entries is read as months, e.g. 30 entries give 2 years and 6 months.
   */
  loanScheduleDetails?: { installmentAmount: Amount }[];
}

const loan = loanCalculator({
  sample: "loan-calculator",
  amounts: ["principalAmount", "installmentAmount"],
  ask({ principalAmount, installmentAmount }, { tenure: { year, month }, interestRate }): Promise<Schedule> {
    // Stays null while no instalment is entered, and then the term from the form is used. For
    // 10000 at 12 percent with an instalment of 1000, the result is 11 months.
    const months = installmentAmount.amount && monthsToRepay(principalAmount.amount, interestRate!, installmentAmount.amount);
    // The term is split into years and months, e.g. 11 months become 0 and 11, and 30 become 2 and
    // 6. Parts left empty in the form are sent as 0.
    const tenure = months ? { year: Math.floor(months / 12), month: months % 12 } : { year: year ?? 0, month: month ?? 0 };
    return calculate("mortgage/schedule", { principalAmount, tenure: { ...tenure, day: 0 }, interestRate });
  },
});

const loanCalculations = ({ dashboard }: ComponentParams) => {
  const calculator = loan();
  const tab = observable({
    mode: "instalment" as Mode,
    /** Changes when the form is cleared. The fields are then created again, so that the empty ones show no errors. */
    round: 0,
  });
  // Replaces the calculator's own reset, so it has to come after the spread below.
  const reset = () => {
    calculator.reset();
    tab.round++;
  };
  // `tab` is passed on as the observable itself. Spreading it would copy `mode` and `round` once,
  // and the screen would miss later changes.
  return {
    ...calculator,
    reset,
    shown: tab,
    // The reset matters beyond tidiness: an instalment left over from the other mode would
    // override the term that the user enters. On a dashboard the page header is left alone.
    change(mode: string) {
      tab.mode = mode as Mode;
      reset();
      if (!dashboard.isDashboard) dashboard.headerName = headings[tab.mode];
    },
  };
};

/** Calculates the instalments of a loan, or how long it takes to pay it off. */
export default screen(
  loanCalculations,
  ({ bounds, input, terms, result, reset, shown: { mode, round }, change }) => (
    <Frame heading={labels.loanHeader}>
      <SegmentedControl
        mb="md"
        aria-label={labels.calInfo}
        data={Object.entries(headings).map(([value, label]) => ({ value, label }))}
        value={mode}
        onChange={change}
      />
      <Loaded reading={bounds}>
        {(known) => (
          <Calculation
            submit={labels.calculate}
            more={
              <Button size="md" variant="default" onClick={reset}>
                {labels.clear}
              </Button>
            }
            result={result}
            shown={({ loanScheduleDetails: { length: count, 0: first } = [] }) => (
              <Rows
                rows={[
                  { label: labels.installmentAmt, value: first?.installmentAmount },
                  { label: labels.noOfInstallments, value: count },
                  mode === "term" && {
                    label: labels.tenure,
                    value: format(labels.noOfTerms, { years: Math.floor(count / 12), months: count % 12 }),
                  },
                ]}
              />
            )}
          >
            <Fragment key={round}>
              <AmountInput
                label={labels.loanAmount}
                required={validate.principleAmountError}
                currency={known.currency}
                {...known.amount}
                {...field(input, "principalAmount", result.clear)}
              />
              {mode === "instalment" ? (
                <LoanTerms bounds={known} terms={terms} onChange={result.clear} />
              ) : (
                <>
                  <LoanInterest bounds={known} terms={terms} onChange={result.clear} />
                  <AmountInput
                    label={labels.installmentAmt}
                    required
                    currency={known.currency}
                    rule={(amount) =>
                      monthsToRepay(input.principalAmount ?? 0, terms.interestRate ?? 0, amount!) > known.year.max * 12 &&
                      format(validate.instalmentError, known.year)
                    }
                    {...field(input, "installmentAmount", result.clear)}
                  />
                </>
              )}
            </Fragment>
          </Calculation>
        )}
      </Loaded>
    </Frame>
  ),
  { heading: ({ shown }) => headings[shown.mode], reads: "bounds" },
);
