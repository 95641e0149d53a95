/*
 * Holds the labels of the account area's tab bar and its usual tabs.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("manage-accounts", {
  tabs: "Account options",
  details: "Account Details",
  statement: "View Statement",
  request: "Request Statement",
});
