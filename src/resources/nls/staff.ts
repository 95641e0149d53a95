import { bundle } from "@/resources/bundle";

/** What several screens of the bank's administrators say. */
export const nls = bundle("staff", {
  /** At the end of what they maintain. */
  confirm: "Confirm",
  oneIsEnough: "You only need one of the fields below, such as first name.",
});
