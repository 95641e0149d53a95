/*
 * Supplies the wording for the table of outcomes. `none` fills the reference column if the answer
 * for an invoice contains no reference number.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("invoice-create-details", {
  heading: "Create Invoice Details",
  table: "Invoice Create Details",
  hostReferenceNo: "Host Reference No.",
  buyerName: "Buyer Name",
  invoiceNo: "Invoice No.",
  invoiceAmount: "Invoice Amount",
  status: "Status",
  reason: "Reason",
  success: "Success",
  failed: "Failed",
  initiated: "Initiated",
  pending: "Pending for Approval",
  none: "-",
  again: "Check Failed Invoices",
});
