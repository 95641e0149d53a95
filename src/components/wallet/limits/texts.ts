/*
 * Labels for the three limits that the wallet's limits screen shows.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("limits", {
  heading: "Limits",
  total: "Maximum Wallet Balance",
  debit: "Maximum per Payment",
  credit: "Maximum per Credit",
});
