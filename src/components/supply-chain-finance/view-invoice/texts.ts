/*
 * Supplies the English labels for the invoice list, its filters and columns, and the note that
 * explains the password of a download. The invoice details use the same note.
 */
import { bundle } from "@/resources/bundle";

/**
 * PasswordNote receives this whole bundle, so the password texts have to stay at the top level.
 * The other keys are read by their exact spelling, e.g. OustandingInvoices and AmountPayble, so a
 * key can only be renamed together with its uses.
 */
export const nls = bundle("view-invoice", {
  heading: {
    InvoiceList: "Invoice List",
  },
  ViewInvoice: {
    SwitchView: "Switch View",
    PartyID: "Party ID: {partyId}",
  },
  Search: {
    InvoiceNo: "Invoice No.",
    CounterPartyName: "Counter Party Name",
    InvoiceStatus: "Invoice Status",
    ProgramName: "Program Name",
    PaymentStatus: "Payment Status",
    InvoiceAmountRange: "Invoice Amount Range",
    InvoiceDueDate: "Invoice Due Date",
    From: "From",
    To: "To",
    MoreSearchOptions: "More Search Options",
    LessSearchOptions: "Less Search Options",
  },
  InvoiceList: {
    OustandingInvoices: "Outstanding Invoices",
    CounterpartyName: "Counterparty Name",
    ProgramName: "Program Name",
    InvoiceNo: "Invoice No",
    InvoiceAmount: "Invoice Amount",
    DueDate: "Due Date",
    InvoiceStatus: "Invoice Status",
    AmountPayble: "Amount Payable",
    AmountReceivable: "Amount Receivable",
    PaymentStatus: "Payment Status",
  },
  componentHeader: "View Invoice",
  download: "Download All",
  passwordNotification: "Password Combination",
  passCombination:
    "The document is password protected, it is a combination of the first 4 letters of your name (in capital letters) followed by your date of birth (in combination of first 2 letters of Date and Month).",
  passwordExample: "For example, if your name is ASHA VERMA and your date of birth is 12-04-1986, the password is ASHA1204.",
});
