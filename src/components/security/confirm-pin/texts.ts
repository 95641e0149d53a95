/*
 * Holds the texts of the screen for confirming a PIN.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("confirm-pin", {
  confirmPin: "Confirm Pin",
  pinDidntMatch: "Pin did not Match",
});
