/*
 * Labels of the quick links widget, including the text for an empty list.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("account-quick-links", {
  heading: "Account Quick Links",
  noAccounts: "No Accounts Available",
});
