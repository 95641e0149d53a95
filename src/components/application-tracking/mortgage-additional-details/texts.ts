/*
 * Holds the texts for confirming a loan account, including the message for an account that's
 * already confirmed.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("mortgage-additional-details", {
  confirmText: "Confirm Account Configuration",
  errorMessageReSubmit: "Account configuration and preferences have already been confirmed for the application.",
  confirmed: "Your account configuration is confirmed.",
});
