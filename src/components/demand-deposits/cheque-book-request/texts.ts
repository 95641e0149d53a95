/*
 * Holds the wording of the cheque book request in one bundle, which the view model reads for the
 * labels of book sizes and the review screen for its rows and result messages. The shared
 * confirmation messages are part of the bundle, so the review screen can extend them with
 * sentences from here.
 */
import { bundle } from "@/resources/bundle";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";

/**
 * In `chequeBookLeaveOption`, the placeholder must keep the name `leavesCount`, which the view
 * model passes to `format`: a size described as 25 becomes "Cheque Book with 25 Leaves". The
 * review screen adds `initiateNote` to the INITIATED message when the delivery option is "ACC".
 */
export const nls = bundle("cheque-book-request", {
  header: "Cheque Book Request",
  common: {
    review: "Review",
    reviewHeader: "You initiated a request for Cheque Book. Please review details before you confirm!",
    DeliveryLocation: "Delivery Location",
  },
  chequeBookRequest: {
    chequeBookType: "Type of Cheque Book",
    chequeBookTypeValue: "Personalised",
    NumberOfCheques: "Number of Cheque Books",
    NumberOfLeaves: "Number of Leaves per Book",
    DeliveryLocation: "Delivery Location",
    accountNumber: "Account Number",
    name: "Name of Account Holder",
    selectAccount: "Select Account",
    transactionName: "Cheque Book Request",
    disclaimer:
      "Cheque book requested will be delivered to the above mentioned postal address. In case of any change in the address kindly contact branch for address change.",
    updateAddressMsg:
      "To update the permanent address, kindly visit the Branch and submit the required documents as proof of address. To update the Communication Address, you can use update communication address through Digi locker facility through Internet Banking before requesting the Cheque Book",
    chequeBookRequestConfirm: "Your cheque book will be delivered at the desired location!",
    chequeBookLeaveOption: "Cheque Book with {leavesCount} Leaves",
    emptyAddress: "Address is not available. Please select an available address type.",
    checkbox: "Checkbox not ticked",
    initiateNote: "Your request for Cheque Book will be processed and the Cheque Book shall be mailed to the address registered with us",
  },
  confirmationMsg,
});
