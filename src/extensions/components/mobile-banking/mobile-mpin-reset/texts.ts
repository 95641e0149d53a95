/*
 * Holds the wording for resetting the MPIN, including the messages for faulty entries and the
 * policy below the form.
 */
import { bundle } from "@/resources/bundle";

/**
 * The number of digits is written out in several of these texts, so they have to change together
 * with the `length` in the screen's `boxes`.
 */
export const nls = bundle("mobile-mpin-reset", {
  tranName: "RESET MPIN for Mobile Banking",
  customerId: "Customer ID",
  regNumber: "Number registered for Mobile Banking",
  Status: "Status",
  resetmpin: "Reset MPIN",
  clear: "Clear",
  entermpin: "Enter New MPIN",
  confirmmpin: "Confirm New MPIN",
  submit: "Submit",
  changeMpin: {
    messages: {
      enterMisMatch: "Enter correct MPIN in Confirm MPIN also",
      mpinMisMatch: "MPIN Mismatch",
      patternMisMatch: "MPIN should be contain only 4 digits",
      enterHint: "Enter 4 Digit MPIN",
    },
  },
  disclaimer: {
    head: "Policy to be followed",
    value: "MPIN should be 4 digits/numbers.",
    mandate: "Both fields are mandatory.",
    version: "Before Resetting MPIN, install latest version of Mobile Banking.",
  },
});
