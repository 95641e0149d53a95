/*
 * Holds the texts for a decision on a single invoice. There is one success message for each
 * decision, since cancelling shares the confirmation with accepting and rejecting.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("invoice-update-status", {
  componentHeader: "Accept / Reject Invoice",
  reviewHeader: "You initiated a request to accept Invoices. Please review details before you confirm!",
  acceptConfirmMessage: "Invoice have been accepted successfully",
  rejectConfirmMessage: "Invoice have been rejected successfully",
  cancelConfirmMessage: "Invoice has been cancelled successfully",
  viewInvoices: "View Invoices",
  supplyChainOverView: "Supply Chain Overview",
  confirmScreen: { invoiceRefNumber: "Host Reference No.", comments: "Comments" },
});
