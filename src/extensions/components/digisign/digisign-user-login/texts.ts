import { bundle } from "@/resources/bundle";

export const nls = bundle("digisign-user-login", {
  common: { DeliveryLocation: "Delivery Location" },
  note1: "Welcome, digital sign user!",
  digisign: {
    cardHeading: "Digital Signature User Login",
    cancel: "Cancel",
    okay: "Okay",
    done: "Done",
    confirm: "Confirm",
    review: "Review",
    submit: "Submit",
    internal: "Internal",
    external: "External",
    back: "Back",
  },
});
