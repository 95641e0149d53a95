/*
 * Holds the texts around a file's records, including the two that replace the list when there is
 * nothing to show.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholder {fileName} is filled from the file object itself, so it must match the name of
 * that field. For a.csv, the last text becomes "a.csv was deleted."
 */
export const nls = bundle("record-listing", {
  recordListing: {
    note: "Note: Bulk E-receipt of completed transaction will be shared over final Approver's/Checker's email id. Incase of any change in e-mail id maintained for the final Approver/Checker, kindly contact branch to get it changed.",
    recordsNotAvailable: "The record details will be available once the file has been verified.",
    recordsUnAvailable: "The record details are not available since the uploaded file had errors.",
    downloadDetails: "Download as",
    /** Includes those that don't match the search. */
    allRecords: "All Records in the File",
    csv: "CSV",
    pdf: "PDF",
    delete: "Delete",
    deleteQuestion: "Are you sure you want to delete {fileName}?",
    deleted: "{fileName} was deleted.",
  },
});
