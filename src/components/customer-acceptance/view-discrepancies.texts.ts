import { bundle } from "@/resources/bundle";

/** What the bank finds wrong with the documents of a bill, and the customer's answer. */
export const nls = bundle("view-discrepancies", {
  heading: {
    billDiscrepancies: "Bill Discrepancies",
    discrepancyDetails: "Discrepancy Details",
    customerAcceptance: "Customer Acceptance",
    billTables: "Searched List for Bill Discrepancies",
  },
  labels: {
    beneficiary: "Beneficiary",
    notes: "Notes",
    resolution: "Resolution",
    accept: "Accept",
    reject: "Reject",
    resolved: "Resolved",
    notresolved: "Not resolved yet",
    srNo: "Sr No.",
    billNumber: "Bill No. {billNumber} - Discrepancy Details",
    LCNumber: "LC Number",
  },
  button: {
    initiate: "Initiate",
  },
});
