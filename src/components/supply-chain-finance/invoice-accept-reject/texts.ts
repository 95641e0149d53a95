import { bundle } from "@/resources/bundle";

export const nls = bundle("invoice-accept-reject", {
  heading: {
    InvoiceList: "Invoice List",
  },
  InvoiceList: {
    InvoicesList: "Invoices List",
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
  searchName: "Supplier name, Program name",
  noInvoicesError: "There are no invoices to Accept/Reject.",
  noInvoicesSelectedError: "You need to select at least one invoice to proceed.",
});
