/*
 * Holds the texts for a view of another user's screens that ended in a different window.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("help-desk-bar", {
  endedHeader: "You've Left This User's Screens",
  ended: "You closed them in another window, or opened another user's there.",
});
