/*
 * Holds the texts for the pattern's switch and for phones without a pattern login.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("pattern-visibility", {
  header: "Pattern Visibility",
  patternVisiblity: "Pattern Visibility",
  Note: "Note: Disabling or Enabling this would hide or show the pattern while login in via pattern login",
  patternNotSetUp: "Pattern login is not setup.",
});
