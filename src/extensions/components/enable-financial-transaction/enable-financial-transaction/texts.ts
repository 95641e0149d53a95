/*
 * Holds the wording for the form, its dialog and the review. The two popups tell a user that the
 * submitted setting is already in force.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("enable-financial-transaction", {
  addOnServices: {
    cardHeading: "Enable  / Disable Financial Transaction",
    okay: "Okay",
    popupDisable: "The Financial Transaction Facility has already been disabled.",
    confirm: "Confirm",
    submit: "Submit",
    popup: "The Financial Transaction Facility has already been enabled.",
    message1: "Financial Transaction Facility",
    enabled: "Enabled",
    disabled: "Disabled",
  },
});
