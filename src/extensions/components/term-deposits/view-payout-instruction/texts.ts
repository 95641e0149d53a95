/*
 * Holds the labels of the table of payout instructions, under "view-payout-td-details". The screen
 * picks `full` for a percentage of exactly 100 and `part` for any other.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-payout-td-details", {
  depositDetails: "Term Deposit Payout Instructions",
  productName: "Product Name",
  leveltype: "Level Account/Deposit",
  level: "Deposit",
  priority: "Priority No.",
  payoutType: "Payout Type",
  percentage: "Percentage",
  amount: "Amount",
  payoutAmt: "Payout Amount",
  payoutMode: "Payout Mode",
  fullOrPart: "Full or Part",
  full: "Full",
  part: "Part",
  payoutFor: "Payout Instruction For",
  depositNo: "Deposit Number",
  AccountCurrency: "Account Currency",
  none: "No Instruction set",
  print: "Print",
});
