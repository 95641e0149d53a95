/*
 * Texts for a list of recent account activity, including the empty case.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("recent-account-activity", {
  recentActivity: "Recent Activity",
  selectAccount: "Select Account",
  viewStatement: "View Statement",
  nodata: "No Transactions Available",
});
