import { bundle } from "@/resources/bundle";

/** What several screens of the bank's administrators say. */
export const nls = bundle("staff", {
  /** At the end of what they maintain. */
  confirm: "Confirm",
  oneIsEnough: "One of the entries below is enough, such as the first name.",
});
