import { bundle } from "@/resources/bundle";

/** Texts about the accounts of a structure, for its table and its diagram. */
export const nls = bundle("view-structure-tabular", {
  header: "Tabular Tree Structure",
  partyName: "Party Name",
  accountName: "Account Name",
  accountNumber: "Account Number",
  accountType: "Account Type",
  accountBalance: "Account Balance",
  linkedAccounts: "Linked Accounts",
  type: "Type",
  instructions: "Instructions",
  instructionDetails: "Instruction Details",
  reallocationMethod: "Reallocation Method",
  typesFailed: "The instruction names couldn't be loaded.",
  currencyOf: "Currency : {currencyCode}",
  branchOf: "Branch : {branchCode}",
  priorityOf: "Priority {number}",
});
