/*
 * Holds the wording of the flow that blocks and unblocks UPI. Besides labels it has the question
 * asked before blocking, the messages for empty required fields, and the text shown when there is
 * no mobile number.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("block-unblock-upi", {
  label: {
    cardHeading: "Block and UnBlock UPI",
    action: "Action",
    block: "BLOCK",
    unblock: "UNBLOCK",
    mobile: "Mobile Number:",
    revokelblsel: "Username",
    popupMsg:
      "Are you sure you want to Block UPI Banking Services. You will not be able to use UPI Banking after blocking. Do You want to continue?",
    error: {
      err1: "Please select an action",
      err2: "Please enter your Username",
      noMobileError: "Mobile number does not exist in host.",
    },
    reviewHeader: "You initiated a request for Block/Unblock UPI. Please review details before you confirm!",
  },
});
