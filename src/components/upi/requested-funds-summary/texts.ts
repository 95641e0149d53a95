/*
 * Holds the texts of the summary of requests for money. The placeholders {amount} and {name} are
 * filled in by format, so they must keep the names that the screen passes.
 * Remindersentsuccessfullyto has no placeholder: the friend's name is put after it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("requested-funds-summary", {
  componentHeader: "Requested Fund Summary",
  heading: { SendReminder: "Send Reminder", Decline: "Decline", Pay: "Pay" },
  RequestedTransfer: { ReceivedRequest: "Received Request", SendRequest: "Sent Request", none: "No requests" },
  FundsTableSection: {
    requestDate: "Request Date",
    requestedFrom: "Funds Requested From",
    requestedTo: "Funds Requested To",
    amount: "Amount",
    expiryDate: "Expiry Date",
    remarks: "Remarks",
    title: "Title",
  },
  SendReminder: { Remindersentsuccessfullyto: "Reminder sent successfully to" },
  Pay: {
    sure: "Are you sure, you want to make a {amount} payment to {name}?",
    from: "Transfer From",
    paidTo: "Paid To",
    name: "Payment of a Request",
  },
  Decline: { sure: "Are you sure, you want to decline a payment to {name}?" },
  create: "Request Money",
});
