/*
 * Holds the wording of the projection. The placeholders follow the objects that the screen passes
 * to `format`: `{code}`, `{name}` and `{city}` are fields of the branch, `{date}` is the formatted
 * day of the outstanding amount, and `{frmDate}` keeps the spelling of the answer.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("provisional-interest", {
  title: "Provisional Interest Projection Certificate",
  header1: "Report for Provisional Interest Charges",
  header2: "Provisional Principal and Interest Payable From Date {frmDate} To {toDate}",
  brimorabankpan: `${bank.name} PAN number`,
  loanacctno: "Loan Account No.",
  loanproduct: "Name of the Loan Product",
  borrowerdetails: "Name and Address of the Borrower",
  loanamt: "Loan Amount",
  loanoutstanding: "Loan Outstanding as on {date}",
  rateofinterest: "Rate of Interest (%)",
  interestpayable: "Interest Payable for the Period",
  principalpayable: "Principal Payable for the Period",
  footer:
    "The Interest and Principal amounts are subject to change in case of prepayment, change in repayment schedule and/or change of rate of interest",
  dpCode: "DP CODE : {code}",
  branchName: "{name}, {city}",
});
