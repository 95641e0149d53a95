/*
 * Holds the texts of the card that counts inactive accounts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("inactive-accounts-card", {
  inactiveAccounts: { title: "Inactive Accounts", description: "Accounts", linkText: "View All" },
});
