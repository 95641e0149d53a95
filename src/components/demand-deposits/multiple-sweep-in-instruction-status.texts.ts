/*
 * Texts for the table with the outcome of each sweep-in link. The review screen uses some of them
 * too, so a change here shows in both places.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("multiple-sweep-in-instruction-status", {
  header: "Multiple Sweep-in Instruction Status",
  headerSmall: "Status",
  label: {
    accountNo: "Account Number",
    partyName: "Primary Holder Name",
    status: "Status",
    failureReason: "Failure Reason",
    caption: "Multiple Sweep-in Instruction Status Table",
    na: "NA",
    hostRefNo: "Host Reference Number",
  },
  action: {
    backToDashboard: "Back to Dashboard",
  },
  status: {
    "200": "Completed",
    "202": "Initiated",
    error: "Failed",
  },
});
