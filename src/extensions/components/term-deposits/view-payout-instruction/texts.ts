import { bundle } from "@/resources/bundle";

export const nls = bundle("view-payout-td-details", {
  depositDetails: "Term Deposit Payout Instructions",
  priority: "Priority No.",
  payoutType: "Payout Type",
  percentage: "Percentage",
  payoutMode: "Payout Mode",
  payoutFor: "Payout Instruction For",
  depositNo: "Deposit Number",
  AccountCurrency: "Account Currency",
  none: "No Instruction set",
  print: "Print",
});
