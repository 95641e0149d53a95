/*
 * Tells the user that something couldn't be loaded, and labels the button for another attempt.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("not-read", {
  failed: "We couldn't load this.",
  retry: "Try again",
});
