/*
 * Provides the section's heading and the labels of its two fields.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-account-preference", {
  accountPreference: "Account Preference",
  frequencyForStatement: "Statement Frequency",
  availRedrawFacility: "Avail Redraw Facility",
});
