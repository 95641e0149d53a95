import { bundle } from "@/resources/bundle";

/** Texts that the bank words differently from the product. */
export const nls = bundle("bank-loan-schedule", {
  schedule: { loanSch: "Loan Schedule Inquiry", instAmt: "Installment Amount" },
});
