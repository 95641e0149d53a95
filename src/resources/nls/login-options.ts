/*
 * Supplies the names of the alternate login methods and the texts for setting one up.
 */
import { bundle } from "@/resources/bundle";

/**
 * takeOver asks for consent first because going on ends another person's passwordless login on the
 * same phone.
 */
export const nls = bundle("login-options", {
  pin: "Pin",
  pattern: "Pattern",
  touchID: "Touch ID",
  faceID: "Face ID",
  selectLoginMethod: "Select Login Method",
  proceed: "Proceed",
  cancel: "Cancel",
  doYouWishTosetupAltenateLogin: "Do you wish to setup Alternate Login?",
  takeOver: "Someone else uses passwordless login on this phone. Yours will replace it. Do you want to continue?",
});
