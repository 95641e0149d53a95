/*
 * Texts of the review, along with the row labels that the form's summaries share with it.
 */
import { bundle } from "@/resources/bundle";

/**
 * `{count}` starts at 1, as the review passes the position plus one.
 */
export const nls = bundle("review-multiple-payments", {
  label: {
    payee: "Beneficiary {count}",
    title: "Multiple Transfers",
    valueDate: "Value Date",
    totalAmount: "Total Amount : {totalAmount}",
  },
  message: {
    info: "You have initiated {number} new fund transfers. Please review the details before you confirm!",
    successMessage: "Transfers initiated successfully.",
    failureMessage: "Transfers initiated successfully. Some transfers seem to have failed.",
  },
  moneytransfer: { recipient: "Beneficiary", accountNumber: "Account Number", transferfrom: "Transfer From", amount: "Amount" },
});
