/*
 * Holds the texts for viewing an issued guarantee; the review of its document changes uses some of
 * them, too.
 */
import { bundle } from "@/resources/bundle";

/**
 * The name in braces in `guaranteeNumber` must match the key that the view screen passes to
 * `format`.
 */
export const nls = bundle("view-bank-guarantee", {
  heading: {
    outwardGuarantees: "View Outward Guarantee",
  },
  leftMenu: {
    viewBGDetails: "View Guarantee Details",
    amendments: "Amendments",
    viewAttachedDocuments: "Attached Documents",
    charges: "Charges",
    viewSwiftMessages: "Swift Messages",
    viewAdvice: "Advice",
  },
  labels: {
    guaranteeNo: "Guarantee Number",
    guaranteeNumber: "Guarantee Number {guaranteeNumber}",
    guaranteesTable: "Outward Guarantees Table",
    dateOfIssue: "Date of Issue",
    docForGuarantee: "Attach Document to Guarantee",
  },
});
