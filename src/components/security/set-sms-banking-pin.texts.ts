/*
 * Wording for setting the SMS banking PIN, also used by the SMS banking settings and the
 * confirmation of the watch PIN.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("set-sms-banking-pin", {
  setPin: "Set Pin",
  pinOptions: "Pin Options",
  proceed: "Proceed",
  confirmPin: "Confirm Pin",
  setResetPin: "Set/Reset Pin",
  pinDidntMatch: "Pin did not Match",
  pinSuccessfullySetup: "Pin has been successfully setup",
  numberMsg: "The pin should be a 4 digit number",
  header: "SMS and Missed Call Banking",
});
