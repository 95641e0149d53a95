/*
 * Holds the texts for the details of a tracked application. The placeholders {id}, {amount} and
 * {date} are filled by `format`, so their names must match the keys that the screen passes to it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("trade-finance-tracker-details", {
  header: "Application Tracker",
  accepted: "Your Application No. {id} has been accepted.",
  rejected: "Your Application No. {id} has been rejected.",
  amountOf: "Amount of {amount}",
  on: "On {date}",
  labels: {
    customerName: "Customer Name",
    customerId: "Customer Id",
    processStatus: "Process Status",
    amount: "Amount",
    applicationDate: "Application Date",
    documents: "Documents",
    viewDocuments: "View/Download Your Documents",
    applicationDetails: "Applications Details",
    viewApplication: "View Your Application",
  },
});
