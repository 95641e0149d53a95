/*
 * Texts of the status table, some of which the review of multiple transfers also uses for its
 * confirmation.
 */
import { bundle } from "@/resources/bundle";

/**
 * `header` is also the label of the confirmation's button that leads to this table.
 */
export const nls = bundle("multiple-payments-status", {
  header: "Multiple Transfers Status",
  headerSmall: "Status",
  print: "Print",
  label: {
    payee: "Beneficiary",
    fromaccount: "From Account",
    refno: "Reference No.",
    hostrefno: "Host Reference No.",
    UetrLabel: "UETR",
    status: "Status",
    caption: "Multiple transfers status table",
    na: "NA",
    failureReason: "Failure Reason",
  },
  action: { backToDashboard: "Back to Dashboard", eReceipt: "e-Receipt", downloadAllEreceipts: "Download all e-Receipts" },
  status: { "200": "Completed", "202": "Initiated", error: "Failed" },
});
