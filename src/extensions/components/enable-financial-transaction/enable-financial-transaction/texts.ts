import { bundle } from "@/resources/bundle";

export const nls = bundle("enable-financial-transaction", {
  addOnServices: {
    cardHeading: "Enable  / Disable Financial Transaction",
    cancel: "Cancel",
    done: "Done",
    okay: "Okay",
    popupDisable: "The Financial Transaction Facility has already been disabled.",
    confirm: "Confirm",
    review: "Review",
    submit: "Submit",
    back: "Back",
    popup: "The Financial Transaction Facility has already been enabled.",
    message1: "Financial Transaction Facility",
    enabled: "Enabled",
    disabled: "Disabled",
  },
});
