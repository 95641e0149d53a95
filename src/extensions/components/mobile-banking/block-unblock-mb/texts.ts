import { bundle } from "@/resources/bundle";

export const nls = bundle("block-unblock-mb", {
  label: {
    cardHeading: "Block and UnBlock Mobile Banking",
    cancel: "Cancel",
    okay: "Okay",
    done: "Done",
    confirm: "Confirm",
    review: "Review",
    submit: "Submit",
    back: "Back",
    action: "Action",
    block: "BLOCK",
    unblock: "UNBLOCK",
    mobile: "Mobile Number:",
    select: "select",
    revokelblsel: "Username",
    note: "Note",
    ok: "Okay",
    popupMsg:
      "Are you sure you want to Block Mobile Banking Services. You will not be able to use mobile Banking after blocking. Do You want to continue?",
    edit: "Edit",
    reviewHeader: "You initiated a request for Block/Unblock Mobile Banking. Please review details before you confirm!",
    error: {
      err1: "Please select an action",
      err2: "Please enter your Username",
      noMobileError: "Mobile number does not exist in host.",
    },
  },
});
