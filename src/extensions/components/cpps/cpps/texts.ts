/*
 * Holds the link text of the portal screen and the wording of its redirection dialog, with both
 * buttons.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("cpps", {
  cpps: {
    cardHeading: "Centralized Positive Pay System",
    cancel: "Cancel",
    okay: "Okay",
    popup: "You will be redirected to Centralized Positive Pay System (CPPS). Do you want to continue?",
    message1: "Click here for Centralized Positive Pay System (CPPS).",
  },
});
