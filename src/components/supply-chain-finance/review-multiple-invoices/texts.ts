/*
 * Texts for reviewing several new invoices and for what is told after sending them. The template
 * sentences are separate from success and failure because they are appended to either, depending
 * on how saving the template went.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-multiple-invoices", {
  header: "Create Invoice",
  banner: "You initiated a request for invoice creation. Please review details before you confirm!",
  invoiceDetails: "Invoice Details",
  expandAll: "Expand All",
  collapseAll: "Collapse All",
  templateName: "Template Name",
  confirmation: {
    success: "Your request for creating invoice(s) has been initiated successfully!",
    failure: "One or More Invoice(s) creation has been Failed. Click on below link to view the Status",
    templateSaved: "Template is saved Successfully.",
    templateNotSaved: "Template is not saved Successfully.",
    viewStatus: "Click here to view the Status of the invoice(s)",
    overview: "Supply Chain Overview",
    viewInvoice: "View Invoice",
  },
});
