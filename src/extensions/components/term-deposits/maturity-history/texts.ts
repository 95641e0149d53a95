/*
 * Holds the labels of the maturity history. The groups `premature` and `matured` need the same
 * keys, `amount`, `rate` and `interest`, because `labelsOf` returns one group or the other and the
 * screen reads these keys from whichever it gets.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("maturity-history", {
  heading: "TD Maturity History",
  accountDetails: "Account Details",
  accountNumber: "Account Number",
  depositNumber: "Deposit Number",
  branchCode: "Branch Code",
  customerId: "Customer Id",
  currency: "Currency",
  balance: "Balance",
  productCode: "Product Code",
  productName: "Product Name",
  depositDate: "Deposit Date",
  maturityDate: "Maturity Date",
  principalAmount: "Principal Amount",
  maturityAmount: "Maturity Amount",
  closureDetails: "Closure Details",
  closureDate: "Closure Date",
  premature: {
    amount: "Premature Closure Amount",
    rate: "Premature Closure Interest Rate",
    interest: "Premature Closure Interest Amount",
  },
  matured: { amount: "Maturity Amount", rate: "Interest Rate", interest: "Interest Amount" },
  none: "No Record Found",
  noClosure: "Closure Details are not available for this account.",
});
