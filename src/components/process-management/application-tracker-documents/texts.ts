/*
 * Holds the English texts for the list of an application's documents. They are also used by the
 * screens that show the documents of a facility application, so a change of wording appears there
 * too.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys under Status and TypeOfApplication are the codes found in the applications, and must be
 * spelled like them.
 */
export const nls = bundle("application-tracker-documents", {
  componentHeader: "Application Tracker",
  TradeFinance: {
    ApplicationID: "Application ID",
    ApplicationStatus: "Application Status",
    ApplicationDate: "Application Date",
    Documents: "Documents",
    DocumentDescription: "Document Description",
    NoDocuments:
      "Currently, there are no documents available for you to View or Download. If you are unable to see your uploaded document, please contact the bank.",
    Status: {
      SUBMITTED: "Submitted",
      IN_PROGRESS: "In Progress",
      DRAFT: "Draft",
      APPROVED: "Approved",
      REJECTED: "Rejected",
      ACTIVE: "Active",
      CLOSED: "Closed",
    },
    TypeOfApplication: {
      LETTER_OF_CREDIT: "Letter Of Credit",
      BILLS: "Bills",
      BANK_GUARANTEE: "Bank Guarantee",
    },
  },
});
