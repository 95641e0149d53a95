/*
 * Supplies the wording of the page that offers the ways to create invoices. `info` quotes the
 * title of one card and the link of the other, so these have to be changed together.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("invoice-creation-home", {
  header: "Create Invoice",
  partyId: "Party ID : {partyId}",
  heading: "Invoice Creation",
  info: "You can create single or multiple invoices online by selecting Online Invoice Creation. To upload invoices in bulk, select Bulk File Upload.",
  online: "1. Online Invoice Creation",
  onlineText: "Create Invoice on the go and View instantly",
  createNewInvoice: "Create New Invoice",
  bulk: "2. Bulk File Upload Creation",
  bulkText: "Upload multiple invoices with a bulk upload facility",
  bulkFileUpload: "Bulk File Upload",
  desktopOnly: "Create Invoice feature is available only on Desktop.",
});
