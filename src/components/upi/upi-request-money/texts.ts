/*
 * Holds the wording of the money request form: labels shared by the fields and the review rows,
 * the review's banner, and the button for another request.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("upi-request-money", {
  upiRequestMoney: { makeAnotherTransfer: "Make Another Request" },
  headers: {
    requestMoney: "Request Money",
    creditVPAId: "Receive Funds in",
    accountTransferDetails: "Request From",
    newVpa: "New VPA",
    debitVPAId: "Enter a new VPA",
    expiryDate: "Valid Till",
    amount: "Amount",
    remarks: "Note",
    vpa: "VPA",
    reviewRequestMoneyUpi: "You have initiated a request to receive money. Please review the details before you confirm!",
  },
});
