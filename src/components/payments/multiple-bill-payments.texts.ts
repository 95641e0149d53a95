/*
 * Holds the texts for paying several bills at once, in one bundle for the entry and one for the
 * outcomes. `format` fills the placeholders where a text is used: "Bill {count}" becomes "Bill 2"
 * for the second bill. The page with the outcomes uses both bundles, as its summaries `allPaid`
 * and `someFailed` are in the first.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("multiple-bill-payments", {
  header: "Multiple Bill Payments",
  bill: "Bill {count}",
  addAnother: "Add Another Payment",
  limit:
    "The limit for maximum number of payments has been met. You are eligible to initiate up to {count} payments through Multiple Bill Payments.",
  least: "At least one transaction must be saved to proceed.",
  twice: "The same bill is listed twice. Please delete one of them.",
  review: "You have initiated {number} new bill payments. Please review the details before you confirm!",
  allPaid: "Bill payments initiated successfully.",
  someFailed: "Bill payments initiated successfully. Some payments seem to have failed.",
  biller: "Biller",
  valueDate: "Value Date",
});

/**
 * The numbers under `outcomes` are HTTP statuses. `error` stands for the failures from 400 to 499.
 */
export const status = bundle("multiple-bill-payments-status", {
  header: "Multiple Bill Payment Status",
  headerSmall: "Status",
  caption: "Table for Multiple Bill Payment status",
  biller: "Biller - Relationship",
  amount: "Date & Amount",
  fromAccount: "From Account",
  failureReason: "Failure Reason",
  referenceNo: "Reference No.",
  hostReferenceNo: "Host Reference No.",
  status: "Status",
  na: "NA",
  outcomes: { 200: "Completed", 202: "Initiated", error: "Error" },
  eReceipt: "eReceipt",
  backToDashboard: "Back to Dashboard",
  downloadAll: "Download all e-Receipts",
});
