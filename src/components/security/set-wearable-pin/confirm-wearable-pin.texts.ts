/*
 * Wording for the confirmation of the watch PIN. The view model looks up the keys under `error` by
 * the code of a failure, so a renamed key would bring up the general message instead.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("confirm-wearable-pin", {
  confirmPin: "Confirm Pin",
  proceed: "Proceed",
  pinDidntMatch: "Pin did not Match",
  pleaseAllow: "Permission to store the wearable device Id. If you want to permit it then press proceed or press cancel.",
  numberMsg: "Invalid Input",
  error: {
    MULTIPLE_WATCHES_CONNECTED: "You have connected multiple watches. Please connect only one and continue.",
    WATCH_NOT_CONNECTED: "You have not connected any watches. Please connect one and continue.",
    APP_NOT_FOUND: "Application not found in the watch connected.",
  },
});
