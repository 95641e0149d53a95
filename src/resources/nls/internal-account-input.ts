/*
 * Labels an account number that is entered twice, with the message for entries that differ;
 * {label} names the field to repeat.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("internal-account-input", {
  branch: "Branch",
  confirm: "Confirm {label}",
  errorMessage: "Both account numbers should match",
});
