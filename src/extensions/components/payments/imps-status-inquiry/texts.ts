/*
 * Holds the wording of the IMPS inquiry: labels for fields and rows, the button, and the headings
 * for outcomes, including an RRN that finds nothing.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("imps-status-inquiry", {
  imps: {
    header: "IMPS Inquiry",
    sourceAccount: "Source Account",
    transferTo: "Destination Account",
    txnDate: "Transaction Date",
    rrnNumber: "RRN number",
    amount: "Amount",
    statusType: "Status",
    check: "Check",
    success: "IMPS transaction is Successful",
    failed: "IMPS transaction is Failed",
    pending: "IMPS transaction is Timeout",
    none: "There is no IMPS transfer with this RRN.",
  },
});
