/*
 * Gives `bundle` the English texts for opening a loan on a deposit, under the name
 * `open-deposit-loan`.
 */
import { bundle } from "@/resources/bundle";

/**
 * The texts sit one level down, in the group `openDepositLoan`, so a reader needs that name as
 * well as the key. Besides labels there are whole sentences, such as `notLent` and `refused`,
 * which can stand alone as messages.
 */
export const nls = bundle("open-deposit-loan", {
  openDepositLoan: {
    cardHeading: "Open Loan on Deposit",
    reviewHeader: "You initiated a request for a loan on your deposit. Please review details before you confirm!",
    yes: "Yes",
    willClose: "Not yet, but it will be if you take the loan.",
    loanTerms: "Loan Details",
    ldAccountNo: "Loan Account",
    tdAccNumber: "Deposit Account",
    tdnumber: "Deposit Number",
    principleBal: "Principal Balance",
    accrualAmt: "Accrued Amount",
    lendableMarginPercentage: "Lendable Margin",
    tdInterest: "Loan Margin Rate",
    ldInterest: "Loan Interest Rate",
    tdMaturityDate: "Deposit Maturity Date",
    lnMaxTenure: "Latest Maturity of the Loan",
    tenureinMonths: "Tenure in Months",
    repaymentType: "Repayment Type",
    closeOnMaturity: "Deposit Closed on Maturity",
    loanAmount: "Loan Amount",
    creditAccountNumber: "Credit Account",
    purposeOfLoan: "Purpose of Loan",
    notLent: "Loans aren't available on this deposit.",
    refused: "The bank did not open the loan.",
  },
});
