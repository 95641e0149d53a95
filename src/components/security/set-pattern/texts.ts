/*
 * Holds the texts for drawing a pattern and for a failed setup.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("set-pattern", {
  patternLock: "Set Pattern",
  couldntSetupPattern: "Unable to setup Pattern",
  undo: "Undo",
  clickHereToUndo: "Click here to undo the pattern",
  pleaseEnterPattern: "Please draw pattern",
  fewest: "Connect at least four dots.",
});
