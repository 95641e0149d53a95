/*
 * Supplies the wording for the review of a decision on invoices and for the confirm screen that
 * follows it.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `decisions` are the values of a decision, not texts: the review builds its options
 * from them, so that `REJECTED` is shown as "Reject". A further kind of decision would need an
 * entry there, and one in `inDoubt`, which has the same keys. The failure messages speak of a link
 * below them; that is the action labelled `viewMore`, so the wording of these has to stay in step.
 */
export const nls = bundle("invoice-approval-review", {
  ReviewPage: {
    SelectedInvoices: "Selected Invoices",
    InvoiceRemarks: "Invoice Remarks",
    notApplicable: "NA",
  },
  componentHeader: "Accept / Reject Invoice",
  counterPartyName: "Counterparty Name & ID",
  programNameId: "Program Name and ID",
  invoiceNumber: "Invoice No",
  invoiceAmount: "Invoice Amount",
  dueDate: "Due Date",
  acceptConfirmMessage: "Invoice have been accepted successfully",
  rejectConfirmMessage: "Invoice have been rejected successfully",
  acceptFailureMessage: "One or More Invoice(s) submitted for Acceptance have been Failed. Click on below link to view the Status.",
  rejectFailureMessage: "One or More Invoice(s) submitted for Rejection have been Failed. Click on below link to view the Status.",
  viewMore: "Click to view details",
  invoiceAccept: "Invoice Accept Details",
  invoiceReject: "Invoice Reject Details",
  reviewHeaderAccept: "You initiated a request to accept Invoices. Please review details before you confirm!",
  reviewHeaderReject: "You initiated a request to reject Invoices. Please review details before you confirm!",
  inDoubt: {
    ACCEPTED: "This may already have been accepted. Please check the invoices before you try again.",
    REJECTED: "This may already have been rejected. Please check the invoices before you try again.",
    CANCELLED: "This may already have been cancelled. Please check the invoices before you try again.",
  },
  decision: "Decision",
  decisions: { ACCEPTED: "Accept", REJECTED: "Reject", CANCELLED: "Cancel Invoice" },
});
