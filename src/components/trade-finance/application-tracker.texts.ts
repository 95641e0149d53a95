/*
 * Holds the wording for the list of trade finance applications, its filters, and the deletion of
 * drafts.
 */
import { bundle } from "@/resources/bundle";

/**
 * Statuses, types and durations are keyed by codes, so a code can be turned into its label by a
 * plain lookup. Bills have a label among the types but none among the filter types, which offer
 * ALL instead. The question and the message on deletion have placeholders, {id} and {draftName},
 * that must keep their names.
 */
export const nls = bundle("trade-finance-application-tracker", {
  header: "Application Tracker",
  heading: "Trade Finance",
  statusOfApplications: "status of applications",
  statuses: {
    DRAFT: "Draft",
    SUBMITTED: "Submitted",
    IN_PROGRESS: "In Progress",
    APPROVED: "Approved",
    REJECTED: "Rejected",
  },
  /** The types by which applications can be filtered. */
  applicationTypes: {
    LETTER_OF_CREDIT: "Letter Of Credit",
    BANK_GUARANTEE: "Bank Guarantee",
    ALL: "All",
  },
  types: {
    LETTER_OF_CREDIT: "Letter Of Credit",
    BILLS: "Bills",
    BANK_GUARANTEE: "Bank Guarantee",
  },
  durations: {
    "7D": "Last 7 Days",
    "15D": "Last 15 Days",
    "1M": "Last 1 Month",
    "3M": "Last 3 Months",
    "6M": "Last 6 Months",
    "1Y": "Last 1 Year",
  },
  labels: {
    customerName: "Customer Name",
    type: "Type",
    duration: "Duration",
    tradeApplications: "Trade Applications",
    applicationId: "Application Id",
    amount: "Amount",
    submittedOn: "Submitted on",
    savedOn: "Saved on",
    draftName: "Draft Name",
    searchBy: "Application Number,Beneficiary Name etc",
  },
  deletion: {
    heading: "Confirm Delete",
    question: "Are you sure you want to delete {id} ?",
    done: "{draftName} draft deleted successfully.",
  },
});
