/*
 * Texts of the credit line search, whose lineId pattern the view of a single line uses too.
 */
import { bundle } from "@/resources/bundle";

/**
 * The labels true and false are looked up with the text of a line's revolving flag, so they must
 * keep these names.
 */
export const nls = bundle("credit-line-limit", {
  heading: { lineLimit: "Line Limits Utilization" },
  lineId: "{lineId}{serialNumber}",
  lineName: "{mainLine}{serialNumber}",
  labels: {
    all: "All",
    overallLimit: "Overall Limit",
    customerName: "Customer Name",
    partyId: "Customer Id",
    mainLine: "Main Line",
    lineId: "Line ID",
    startDate: "Start Date",
    expiryDate: "Expiry Date",
    lineAmount: "Line Amount",
    utilizedAmount: "Utilized Amount",
    outstandingAmount: "Outstanding Amount",
    revolvingValues: "Revolving Values",
    notApplicable: "N/A",
    true: "Yes",
    false: "No",
  },
});
