/*
 * Holds the two texts that offer the user a call.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("call", {
  callme: "Call Me",
  callmeTitle: "Click to Call me",
});
