/*
 * Keeps the texts of the form apart from those of its review, which has a bundle of its own.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("invoice-update-form", {
  componentHeader: "Update Invoice",
  partyId: "Party ID: {partyId}",
  invoiceDetails: "Invoice Details",
});

/**
 * The flow picks createHeader for a request without an invoice reference.
 */
export const review = bundle("review-invoice-form", {
  componentHeader: "Update Invoice",
  createHeader: "Create Invoice",
  banner: "You initiated a request for updating an invoice. Please review details before you confirm!",
  invoiceRefNumber: "Host Reference No.",
  success: "Your request for updating the invoice has been initiated successfully!",
  viewInvoices: "View Invoices",
});
