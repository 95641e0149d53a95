/*
 * Holds the heading and the link text of the short transaction list.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-dashboard-activity", {
  miniStatement: "Mini Statement",
  moreDetails: "More Details",
});
