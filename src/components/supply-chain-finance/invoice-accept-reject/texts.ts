import { bundle } from "@/resources/bundle";

export const nls = bundle("invoice-accept-reject", {
  heading: {
    InvoiceList: "Invoice List",
  },
  InvoiceList: {
    InvoiceList: "Invoice List",
    InvoicesList: "Invoices List",
    CounterPartyName: "Counter Party Name",
    CounterpartyName: "Counterparty Name",
    ProgramName: "Program Name",
    InvoiceNo: "Invoice No.",
    InvoiceAmount: "Invoice Amount",
    DueDate: "Due Date",
    Status: "Status",
    Accept: "Accept",
    Reject: "Reject",
    Back: "Back",
  },
  componentHeader: "Accept/Reject Invoice",
  status: "Status",
  partyLabel: "Party ID : {partyId}",
  downloadAll: "Download All",
  raised: "Raised",
  remarks: "Comments",
  commentsOn: "{invoiceNumber}, {supplierName}",
  typeComments: "Type Comments",
  nameError: "Please Enter Valid Comments",
  searchName: "Supplier name, Program name",
  noInvoicesError: "There are no invoices to Accept/Reject.",
  noInvoicesSelectedError: "You need to select at least one invoice to proceed.",
});
