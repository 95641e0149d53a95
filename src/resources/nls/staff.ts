import { bundle } from "@/resources/bundle";

/** Texts that several screens of the bank's administrators use. */
export const nls = bundle("staff", {
  /** The button that confirms a change at its end. */
  confirm: "Confirm",
  oneIsEnough: "You only need one of the fields below, such as first name.",
});
