/*
 * Labels the footer's navigation with the names of the main screens and of the menu button.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("footer", {
  navigation: "Main screens",
  home: "Home",
  accounts: "Accounts",
  payments: "Payments",
  txnlogs: "Activity",
  fx4u: "Forex",
  tax: "Tax",
  profile: "Profile",
  menuButton: "Menu",
});
