/*
 * Holds the texts of the screen for confirming a pattern.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("confirm-pattern", {
  confirmPattern: "Confirm Pattern",
  patternDoesNotMatch: "Pattern does not match",
  pleaseEnterPattern: "Please draw pattern",
});
