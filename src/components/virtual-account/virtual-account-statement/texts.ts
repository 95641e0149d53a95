/*
 * Holds the texts of the statement screen. `transactionTypes` is nested because its keys are the
 * codes in the statement's rows, which lets the screen turn it into the options of a column as it
 * is.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-statement", {
  title: "Virtual Account Statement",
  selectAccount: "Select Virtual Account",
  selectAccountPlaceHolder: "Select Account",
  transactionType: "Transaction Type",
  all: "All",
  debit: "Debit",
  credit: "Credit",
  fromDate: "From Date",
  toDate: "To Date",
  referenceNumber: "Reference Number",
  date: "Date",
  description: "Description",
  amount: "Amount",
  transactionTypes: { D: "Dr", C: "Cr" },
  reset: "Reset",
  downLoad: "Download",
  pdf: "PDF",
  csv: "CSV",
  requiredMessage: "Please select Virtual Account",
});
