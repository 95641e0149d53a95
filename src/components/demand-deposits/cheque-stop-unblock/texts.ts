import { bundle } from "@/resources/bundle";

export const nls = bundle("cheque-stop-unblock", {
  compName: {
    compName: "Stop Cheque",
    errorMsg: "Cheque details not found. Kindly contact branch for ensuring the correctness of cheque number entered.",
  },
  stopUnblockCheque: {
    actionToBePerformed: "Select Action",
    actionOnly: "Action",
    action: "Select Action",
    reviewHeading: "Review",
    selectAccount: "Select Account Number",
    unblockChequeConfirm: "Your request to unblock cheque number {chequeNo} has been submitted",
    referenceNumber: "Reference Number is {refNo}",
    transactionName: "Cheque Stop unblock",
    INITIATED: "Initiated",
    ACCEPTED: "Pending Approval",
    REJECTED: "Rejected",
    initiateNote: "Your request for Cheque Book will be processed and the Cheque Book shall be mailed to the address registered with us",
    common: { stop: "Stop", unblock: "Unblock", reason: "Specify Reason", successful: "Successful" },
  },
});
