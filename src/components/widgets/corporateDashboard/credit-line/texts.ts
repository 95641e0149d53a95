/*
 * Labels of the credit line widget; `lineId` is a pattern that joins two fields without a
 * separator.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("credit-line", {
  creditLineHeader: "Credit Line Usage",
  lineId: "{lineId}{serialNumber}",
  utilized: "Utilized Amount",
  remaining: "Remaining Amount",
  party: "Currently displaying data for",
  all: "All Parties",
  viewDetails: "View Details",
  noData: "No Credit Lines Available",
});
