import { bundle } from "@/framework/nls";

/** What the bank words in its own way. */
export const nls = bundle("bank-loan-schedule", {
  schedule: { loanSch: "Loan Schedule Inquiry", instAmt: "Installment Amount" },
});
