import { bundle } from "@/resources/bundle";

/** Texts about what a company accepts or rejects: discrepancies in bills, and amendments of export letters of credit. */
export const nls = bundle("discrepancies", {
  heading: {
    discrepancyDetails: "Discrepancy Details",
    customerAcceptance: "Customer Acceptance",
    billTables: "Searched List for Bill Discrepancies",
  },
  navLabels: {
    discrepancies: "Bill Discrepancies",
    amendment: "Export LC Amendment",
    navBarDescription: "Navigation Bar for Customer Acceptance",
    acceptance: "Acceptance for",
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
