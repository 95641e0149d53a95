/*
 * Holds the column labels for the outcomes of a decision, and the table's accessible name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("invoice-update-details", {
  heading: "Invoice Details",
  invoiceRefNumber: "Host Reference No.",
  supplierName: "Supplier Name",
  invoiceNumber: "Invoice No.",
  invoiceAmount: "Invoice Amount",
  status: "Status",
  reason: "Reason",
});
