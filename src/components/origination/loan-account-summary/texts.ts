/*
 * Provides the headings, column labels and frequency names for the tables of repayment stages. The
 * names in braces in `tenure` are those of a term's members, so they must stay the same when the
 * text is changed.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-account-summary", {
  interestOnlyTitle: "Interest Only Repayments",
  principleOnlyTitle: "Principal and Interest",
  rateType: "Rate Type",
  term: "Term",
  tenure: "{years} year(s) {months} month(s)",
  frequency: "Frequency",
  approxRepaymentAmount: "Approx Repayment Amount",
  /** Names by code. */
  frequencyList: {
    MONTHLY: "Monthly",
    DAILY: "Daily",
    WEEKLY: "Weekly",
    FORTNIGHTLY: "Fortnightly",
    BI_MONTHLY: "Bimonthly",
    QUARTERLY: "Quarterly",
    HALF_YEARLY: "Half Yearly",
    YEARLY: "Yearly",
    MATURITY: "Maturity",
    ANNUAL: "Annual",
    NONE: "None",
    M: "Monthly",
    W: "Weekly",
    Q: "Quarterly",
    H: "Half Yearly",
    Y: "Yearly",
    B: "Bullet",
  },
});
