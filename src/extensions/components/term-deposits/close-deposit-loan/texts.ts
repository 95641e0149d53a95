/*
 * Texts for closing a loan on a deposit. Mind the keys: `tdAccountNumber` labels the loan and
 * `tdAccountNo` the deposit, while `creditAccountNumber` labels the account that is debited.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("close-deposit-loan", {
  openDepositLoan: {
    cardHeading: "Close Loan on Deposit",
    reviewHeader: "You initiated a request for closing a loan on your deposit. Please review details before you confirm!",
    tdAccountNo: "Deposit Account",
    tdnumber: "Deposit Number",
    ldInterestRate: "Loan Interest Rate",
    tdAccountNumber: "Loan Account",
    closeOutAmount: "Loan Closure Amount",
    creditAccountNumber: "Account to be Debited",
    none: "You have no deposit loans to close.",
    refused: "The bank did not close the loan.",
  },
});
