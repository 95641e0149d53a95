/*
 * Supplies texts that suit many kinds of form field: messages for missing or out-of-range values,
 * and the states of a list of choices.
 */
import { bundle } from "@/framework/nls";

/**
 * The bounds are worded as inclusive: with {min} as 5, the value 5 is acceptable. notChecked is
 * about a check that couldn't be carried out, not about a wrong value.
 */
export const nls = bundle("form", {
  optional: "(optional)",
  missing: "Please fill in this field.",
  missingChoice: "Please choose an option.",
  missingTick: "Please tick this box to continue.",
  least: "Please enter at least {min}.",
  most: "Please enter at most {max}.",
  notChecked: "This could not be checked. Please try again.",
  showPassword: "Show password",
  choose: "Please Select",
  loading: "Loading…",
  noOptions: "There is nothing to choose from.",
  noMatch: "No match",
});
