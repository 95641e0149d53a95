/*
 * Holds the labels of the invoice list, registered under the list's own bundle name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("supply-chain-finance-invoice-list", {
  tableHeader: "Invoice Records",
  referenceNumber: "Reference Number",
  invoiceNumber: "Invoice Number",
  recordStatus: "Record Status",
});
