import { bundle } from "@/resources/bundle";

export const nls = bundle("set-pattern", {
  patternLock: "Set Pattern",
  confirmPattern: "Confirm Pattern",
  couldntSetupPattern: "Unable to setup Pattern",
  undo: "Undo",
  clickHereToUndo: "Click here to undo the pattern",
  patternDoesNotMatch: "Pattern does not match",
  pleaseEnterPattern: "Please draw pattern",
  patternVisiblity: "Pattern Visibility",
});
