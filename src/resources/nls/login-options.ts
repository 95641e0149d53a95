import { bundle } from "@/resources/bundle";

export const nls = bundle("login-options", {
  pin: "Pin",
  pattern: "Pattern",
  touchID: "Touch ID",
  faceID: "Face ID",
  selectLoginMethod: "Select Login Method",
  proceed: "Proceed",
  cancel: "Cancel",
  doYouWishTosetupAltenateLogin: "Do you wish to setup Alternate Login?",
  takeOver: "Somebody else signs in on this phone without a password. That ends once you do so. Do you want to go on?",
});
