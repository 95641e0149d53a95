/*
 * Holds the labels of the certificate of collected interest; the placeholders in `period` must
 * keep the names of the keys that the screen passes to `format`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("actual-interest", {
  title: "Actual Interest Certificate",
  period: "Interest collected from {fromDate} to {toDate}",
  loanAccount: "Loan Account No.",
  loanProduct: "Name of the Loan Product",
  borrower: "Name of the Borrower",
  fromDate: "From Date",
  toDate: "To Date",
  interestCollected: "Interest Collected",
  principalCollected: "Principal Collected",
});
