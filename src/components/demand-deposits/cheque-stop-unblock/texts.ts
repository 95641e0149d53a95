/*
 * Holds the texts for stopping and unblocking cheques. The placeholder {chequeNo} has to keep its
 * name for the code that fills it in.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("cheque-stop-unblock", {
  compName: {
    compName: "Stop Cheque",
    errorMsg: "Cheque details not found. Kindly contact branch for ensuring the correctness of cheque number entered.",
  },
  stopUnblockCheque: {
    action: "Select Action",
    selectAccount: "Select Account Number",
    unblockChequeConfirm: "Your request to unblock cheque number {chequeNo} has been submitted",
    common: { stop: "Stop", unblock: "Unblock", reason: "Specify Reason" },
  },
});
