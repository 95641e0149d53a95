/*
 * Holds the words of the PIN screen, with the keys that the shared screen expects, plus
 * `enterPin`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("pin-login", {
  enterPin: "Enter Pin",
  close: "Close pin login",
  closeAlt: "Click here to close pin login",
  maximumRetrysExceeded: "Maximum number of attempts have been exceeded",
  invalidPin: "Invalid Pin",
  loading: "Please wait for the request to complete",
});
