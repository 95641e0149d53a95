/*
 * Holds the texts of both passcode resets. The view model looks up its title by the passcode's
 * type, so the keys `mpin` and `tpin` must match those types. The form fills in `{length}`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("reset-mpin", {
  mpin: "Reset Login Passcode",
  tpin: "Reset Transaction Passcode",
  newPasscode: "New Passcode",
  confirmPasscode: "Confirm New Passcode",
  rule: "{length} digits that aren't all the same and don't count up (123…).",
  success: "Your passcode has been reset. Please use the new one in the phone app from now on.",
  messages: {
    missing: "Please enter a value.",
    digits: "Passcode should have only digits",
    weak: "Passcode too weak",
    mismatch: "Passcodes do not match!",
  },
});
