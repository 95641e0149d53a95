/*
 * Holds the wording with which visitors are asked for their state, and the reason why the state
 * matters.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("public-home-beta", {
  selectState: "Select State",
  selectResidence: "Please Select Your State of Residence",
  stateDisclaimer:
    "Product offerings may differ across locations. By selecting your state of residence you will be shown the specific terms and rates that will apply to your new account.",
  messages: { state: "Please select a state" },
});
