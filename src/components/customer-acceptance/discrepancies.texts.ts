import { bundle } from "@/resources/bundle";

/** What the bank asks a company about its bills and exports. */
export const nls = bundle("discrepancies", {
  heading: {
    customerAcceptance: "Customer Acceptance",
  },
  navLabels: {
    discrepancies: "Bill Discrepancies",
    amendment: "Export LC Amendment",
    navBarDescription: "Navigation Bar for Customer Acceptance",
    acceptance: "Acceptance for",
  },
  labels: {
    resolution: "Resolution",
    accept: "Accept",
    reject: "Reject",
    notresolved: "Not resolved yet",
    LCNumber: "LC Number",
  },
});
