/*
 * Supplies the wording of the list where invoices are accepted or rejected, including the messages
 * that its view model shows instead of the review.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen fills in `{invoiceNumber}` and `{supplierName}` by name, so both have to keep these
 * names in `commentsOn`.
 */
export const nls = bundle("invoice-accept-reject", {
  heading: {
    InvoiceList: "Invoice List",
  },
  InvoiceList: {
    InvoicesList: "Invoices List",
    SelectAll: "Select All",
    Accept: "Accept",
    Reject: "Reject",
  },
  componentHeader: "Accept/Reject Invoice",
  status: "Status",
  partyLabel: "Party ID : {partyId}",
  downloadAll: "Download All",
  remarks: "Comments",
  commentsOn: "{invoiceNumber}, {supplierName}",
  commentMore: "Comment On More Invoices",
  typeComments: "Type Comments",
  nameError: "Please Enter Valid Comments",
  searchName: "Supplier name, Program name",
  noInvoicesError: "There are no invoices to Accept/Reject.",
  noInvoicesSelectedError: "You need to select at least one invoice to proceed.",
});
