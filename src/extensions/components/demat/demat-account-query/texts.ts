import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-account-query", {
  heading: "Account Query (List of Account)",
  accountDetails: "Account Details",
  openDematAccount: "Open Demat Account",
  billingAccountDetail: "Billing (Account) Details",
  instructionStatusDetail: "Instructions Status Details",
  isinSearch: "ISIN Search",
  dematStatusDetail: "Demat Status Details",
  transactionQuery: "Transaction Query",
  balanceHoldingQuery: "Balance (Holdings) Inquiry",
});
