/*
 * Holds the wording for the list of pending requests: the two tabs, the table with its details,
 * and the approval and rejection of a request, including the question asked before a rejection and
 * the message after it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("upi-pending-request", {
  componentHeader: "Pending Requests",
  me: "With Me",
  payer: "With Payer",
  Warning: { question: "Are you sure you want to reject this request?" },
  PendingRequests: {
    RequestdeletedSuccessfully: "Request deleted Successfully",
    ReceiverName: "Receiver Name",
    CreditVPAId: "Credit VPA Id",
    PayeeName: "Beneficiary Name",
    PayeeDebitVPA: "Beneficiary Debit VPA",
    Amount: "Amount",
    RequestDate: "Request Date",
    ExpiryDate: "Expiry Date",
    Note: "Note",
    Approve: "Approve",
    Reject: "Reject",
    noRequests: "No Pending Requests",
    SplitBill: "Split Bill",
  },
});
