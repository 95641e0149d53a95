/*
 * Holds the texts for the choice of delivery method, including the note on when that choice
 * applies at all.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("otp-preference", {
  heading: { preferredDeliveryModeforOTP: "Preferred Delivery Mode (Only for OTP)" },
  dispatchMethod: "Dispatch Method",
  sms: "SMS",
  email: "Email",
  both: "Both",
  note: "Note: The above configured dispatch method is applicable only if OTP is set up as the transaction authentication mode by the bank.",
  updatePreference: "Update User Preference",
});
