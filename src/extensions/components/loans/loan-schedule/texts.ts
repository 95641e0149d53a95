import { bundle } from "@/resources/bundle";

/** What the bank words in its own way. */
export const nls = bundle("bank-loan-schedule", {
  schedule: { loanSch: "Loan Schedule Inquiry", instAmt: "Installment Amount" },
});
