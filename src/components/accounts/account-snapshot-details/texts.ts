import { bundle } from "@/resources/bundle";

export const nls = bundle("account-snapshot-details", {
  goToDashoard: "Go To Dashboard",
  disableQuickSnapShot: "Disable Quick Snapshot",
  CasaAccounts: "Current and Savings Account",
  recentTransaction: "Recent Transaction",
  balanceDetails: "Balance Details",
  availableBalance: "Available Balance",
  currentBalance: "Current Balance",
  Cr: "Cr",
  Dr: "Dr",
});
