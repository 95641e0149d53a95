import { bundle } from "@/resources/bundle";

export const nls = bundle("cpps", {
  cpps: {
    cardHeading: "Centralized Positive Pay System",
    cancel: "Cancel",
    okay: "Okay",
    done: "Done",
    confirm: "Confirm",
    review: "Review",
    submit: "Submit",
    internal: "Internal",
    external: "External",
    back: "Back",
    popup: "You will be redirected to Centralized Positive Pay System (CPPS). Do you want to continue?",
    message1: "Click here for Centralized Positive Pay System (CPPS).",
    addressDetails: "{details},",
  },
});
