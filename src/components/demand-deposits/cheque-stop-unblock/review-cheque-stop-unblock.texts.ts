/*
 * Holds the labels for reviewing a stop or unblock request, with the shared confirmation messages
 * added as a group of their own.
 */
import { bundle } from "@/resources/bundle";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";

export const nls = bundle("review-cheque-stop-unblock", {
  header: "Stop/Unblock Cheque",
  common: {
    reviewHeader: "You initiated a request for Stop/unblock Cheque/s. Please review details before you confirm!",
    reason: "Specify Reason",
    from: "From",
    to: "To",
  },
  stopUnblockCheque: {
    actionOnly: "Action",
    accountNumber: "Account Number",
  },
  chequeDetails: {
    chequeNumber: "Cheque Number",
  },
  confirmationMsg,
});
