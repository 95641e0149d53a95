/*
 * The wording for opening a recurring deposit, shared by the form, the review and the
 * confirmation. Some keys are looked up with values from the data and have to match them:
 * `holdingPatterns` with the holding pattern, `instructions` with the roll-over type, and
 * `statuses` with a boolean that was converted to text. In `jointHolder`, the placeholder
 * `{accountHolder}` is replaced by the holder's number, so it has to stay in every translation.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-rd", {
  header: {
    newRecurringDeposit: "New Recurring Deposit",
    reviewHeader: "You Initiated a request for New Recurring Deposit. Please review details before you confirm!",
  },
  depositDetail: {
    heading: "Deposit Details",
    number: "Recurring Deposit Number",
    product: "Product",
    sourceAccount: "Source Account",
    depositAmount: "Deposit Amount",
    tenure: "Deposit Tenure",
    interestRate: "Rate of Interest",
    branch: "Branch",
    holdingPattern: "Holding Pattern",
    holdingPatterns: { SINGLE: "Single", JOINT: "Joint" },
    primaryHolder: "Primary Account Holder",
    jointHolder: "Joint Account Holder {accountHolder}",
    calculate: "Calculate Maturity",
    fieldEmpty: "Please enter amount and tenure to calculate the maturity.",
    viewRates: "View Interest Rates",
  },
  maturityDetail: {
    heading: "Maturity Details",
    instruction: "Maturity Instruction",
    instructions: { A: "Close on Maturity" },
    maturityAmount: "Maturity Amount",
    maturityDate: "Maturity Date",
    payTo: "Pay To",
    creditAccountNum: "Principal & Interest Credit Account Number",
  },
  nomineeDetail: {
    heading: "Nomination Details",
    add: "Add Nominee",
    nomination: "Nomination",
    statuses: { true: "Registered", false: "Not Registered" },
  },
  validate: { product: "Please Select Product" },
  success: "Request Submitted Successfully.",
});
