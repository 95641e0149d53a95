/*
 * Holds the texts for entering, reviewing and confirming a loan repayment. The keys of
 * `confirmationMsg` are the outcomes of a request, so a repayment that took effect at once
 * (AUTO_AUTH) reads differently from one that still needs approval (INITIATED). The loan details
 * page borrows the label for arrears from here.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-loan-repayment", {
  header: "Repayment",
  common: {
    reviewHeader: "You initiated a request for Loan Repayment. Please review details before you confirm!",
  },
  loanRepayment: {
    transferFrom: "Transfer From",
    amount: "Repayment Amount",
    principalBalance: "Outstanding Balance",
    installmentArrears: "Installment Arrears",
    loanAccountNumber: "Loan Account Number",
    productName: "Product Name",
    accounttobeDebited: "Account to be Debited",
    accounttobeCredited: "Account to be Credited",
  },
  confirmationMsg: {
    FINAL_LEVEL_APPROVED: "You have successfully approved the request.",
    MID_LEVEL_APPROVED: "You have successfully approved the request. It is pending for further approval.",
    REJECT_BY_HOST: "Your request has been rejected.",
    REJECT: "You have rejected the request.",
    INITIATED: "Your request has been initiated successfully.",
    AUTO_AUTH: "Your transaction is successful.",
  },
});
