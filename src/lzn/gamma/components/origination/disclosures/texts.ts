/*
 * Holds the texts for the disclosure of a loan's cost. The screen fills the placeholders in braces
 * by name, so a renamed one must also be renamed in its `format` call. `{dollar}` takes a currency
 * code, while `{amount}` takes a complete sum with its currency. `onePayment` has no `{count}`, as
 * its wording already says it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("federal-info-disclosure", {
  tableHeading: "Federal Info Disclosure.",
  federalTruth: "Federal Truth in Lending Act Disclosure",
  annualPercentageRate: "Annual Percentage Rate",
  financeCharge: "Finance Charge",
  amountFinanced: "Amount Financed",
  totalOfPayments: "Total of Payments",
  theCreditCost: "The cost of your credit at a yearly rate",
  theCreditDollarAmount: "The dollar amount the credit will cost you",
  creditAmount: "The amount of credit provided to you or on your behalf",
  paidAmount: "The amount you will have paid after you have made all payments as scheduled",
  dollarCost: "Dollar Cost in {dollar}",
  loanAmountDollar: "Amount of Loan in {dollar}",
  totalDue: "Total Due in {dollar}",
  paymentSchedule: "Payment Schedule",
  onePayment: "One payment in the amount of {amount} due on {date}",
  monthlyPayments: "{count} monthly payments in the amount of {amount}, the first due on {date}",
  notYet: "We can't show the cost of this loan yet. Please go back and complete your application.",
});
