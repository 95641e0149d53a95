/*
 * Holds the wording of the limit form, its review and its confirmation, with the messages for
 * missing and contradictory limits.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("set-payee-limit", {
  header: "Set up Beneficiary Limits",
  daily: "Daily Limit",
  monthly: "Monthly Limit",
  none: "Please enter a limit.",
  lower: "The monthly limit is lower than the daily one.",
  notSet: "Not Set",
  fromTomorrow: "{amount}, effective from tomorrow",
  set: "Limit set successfully",
  setFromTomorrow: "Limit set successfully and will be effective from tomorrow.",
});
