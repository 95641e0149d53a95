/*
 * Texts for choosing a state of residence before opening an account. They explain that terms and
 * rates depend on the state, and tell applicants whose residence doesn't match their choice to
 * contact the bank.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("state-of-residence", {
  products: "Products",
  selectState: "Select State",
  selectResidence: "Please Select Your State of Residence",
  stateDisclaimer:
    "Product offerings may differ across locations. By selecting your state of residence you will be shown the specific terms and rates that will apply to your new account.",
  wrongState: "Another State",
  wrongStateMsg:
    "We cannot open your account as your state of residence does not match the state you have selected. Please contact the bank for further information.",
  messages: { state: "Please select a state" },
});
