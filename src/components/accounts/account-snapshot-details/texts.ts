/*
 * Labels for the two balances and the transaction list of a snapshot.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("account-snapshot-details", {
  recentTransaction: "Recent Transaction",
  availableBalance: "Available Balance",
  currentBalance: "Current Balance",
});
