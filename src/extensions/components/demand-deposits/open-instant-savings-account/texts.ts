import { bundle } from "@/resources/bundle";

export const nls = bundle("open-instant-savings-account", {
  details: {
    cardHeading: "Open Savings Account Instant",
    cancel: "Cancel",
    okay: "Okay",
    done: "Done",
    confirm: "Proceed",
    review: "Review",
    submit: "Submit",
    internal: "Internal",
    external: "External",
    back: "Back",
    popup: "You will be redirected to Open Instant Savings Account. Do you want to continue?",
    message1: "Proceed to Open Savings Account Instant",
    addressDetails: "{details},",
  },
});
