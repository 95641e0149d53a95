import { bundle } from "@/resources/bundle";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";

export const nls = bundle("review-cheque-stop-unblock", {
  header: "Stop/Unblock Cheque",
  common: {
    review: "Review",
    reviewHeader: "You initiated a request for Stop/unblock Cheque/s. Please review details before you confirm!",
    reason: "Specify Reason",
    from: "From",
    to: "To",
  },
  chequeBookRequest: {
    chequeBookType: "Type of Cheque Book",
    NumberOfCheques: "Number of Cheque Books",
    NumberOfLeaves: "Number of Leaves per Book",
    DeliveryLocation: "Delivery Location",
  },
  stopUnblockCheque: {
    actionToBePerformed: "Select Action",
    actionOnly: "Action",
    action: "Select Action",
    reviewHeading: "Review",
    accountNumber: "Account Number",
  },
  chequeDetails: {
    chequeDetails: "Give Cheque Details",
    number: "Number",
    range: "Range",
    chequeNumber: "Cheque Number",
  },
  confirmationMsg,
});
