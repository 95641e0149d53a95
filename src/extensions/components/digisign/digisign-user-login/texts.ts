/*
 * Texts of the page that greets digital signature users.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("digisign-user-login", {
  note1: "Welcome, digital sign user!",
  digisign: {
    cardHeading: "Digital Signature User Login",
    okay: "Okay",
  },
});
