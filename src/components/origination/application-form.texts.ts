import { bundle } from "@/resources/bundle";

export const nls = bundle("application-form", {
  infoPrefilled: "We have pre-filled your existing information. (Click to View / Add)",
  /** On the section that is to be filled in next. */
  fillIn: "Fill In",
  continueInvalid: "Please enter information in unfilled sections.",
  continueInvalidAlert: "Please enter information in sections against which the alert icon is displayed.",
  stateAlso: "Please also enter: {types}",
});
