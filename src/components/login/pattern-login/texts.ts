/*
 * Holds the texts of the pattern login, registered under the name pattern-login, with wording for
 * each key.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("pattern-login", {
  drawPattern: "Draw Pattern",
  close: "Close pattern login",
  closeAlt: "Click here to close pattern login",
  maximumRetrysExceeded: "Maximum number of attempts have been exceeded",
  invalidPin: "Invalid Pattern",
  loading: "Please wait for the request to complete",
});
