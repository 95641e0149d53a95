/*
 * Holds the wording for blocking and unblocking mobile banking, from the form and its question to
 * the review.
 */
import { bundle } from "@/resources/bundle";

/**
 * The registration test looks for "Confirm" and "Okay" by their wording, so a change to either has
 * to be made there too.
 */
export const nls = bundle("block-unblock-mb", {
  label: {
    cardHeading: "Block and UnBlock Mobile Banking",
    okay: "Okay",
    confirm: "Confirm",
    submit: "Submit",
    action: "Action",
    block: "BLOCK",
    unblock: "UNBLOCK",
    mobile: "Mobile Number:",
    revokelblsel: "Username",
    popupMsg:
      "Are you sure you want to Block Mobile Banking Services. You will not be able to use mobile Banking after blocking. Do You want to continue?",
    reviewHeader: "You initiated a request for Block/Unblock Mobile Banking. Please review details before you confirm!",
    error: {
      err1: "Please select an action",
      err2: "Please enter your Username",
      noMobileError: "Mobile number does not exist in host.",
    },
  },
});
