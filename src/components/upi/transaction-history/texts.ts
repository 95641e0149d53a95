/*
 * Holds the wording of the history's search form, its table and the details of a transaction. The
 * entry for "All" stands outside the group of labels, as it serves as a choice in three select
 * fields.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("transaction-history", {
  componentHeader: "Transaction History",
  all: "All",
  PendingRequests: {
    filter: "Filter Transaction History",
    transactionType: "Transaction Type",
    status: "Status",
    selectDateError: "Please enter both start and end dates of date range",
    transferDate: "Transfer Date",
    SearchbyVPA: "Search by VPA",
    CreditVPAId: "Credit VPA Id",
    PayeeName: "To / From",
    PayeeDebitVPA: "Beneficiary Debit VPA",
    Amount: "Amount",
    Note: "Note",
    TransactionID: "Transaction ID",
    ExpiryDate: "Expiry Date",
    requestFrom: "Request From",
    RequestTo: "Request to",
    none: "No transactions in this period.",
  },
});
