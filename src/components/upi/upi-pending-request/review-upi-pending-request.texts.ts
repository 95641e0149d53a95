/*
 * Holds the wording for the review of a request before it is paid; its last label leads back to
 * the list, not to a new transfer.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-upi-pending-request", {
  componentHeader: "Pending Requests",
  reviewUpiPendingRequest: "You have initiated a request to transfer money. Please review the details before you confirm!",
  PendingRequests: {
    SendMoneyto: "Send Money to",
    SendFrom: "Send From",
    DateofRequest: "Date of Request",
    ExpiryDate: "Expiry Date",
    Amount: "Amount",
    ReferenceNumber: "Reference Number",
    Note: "Note",
    makeAnotherTransfer: "Go to Pending Requests",
  },
});
