/*
 * Holds the heading, the introduction and the checkbox label for the section with a credit card's
 * terms.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-terms", {
  termsAndConds: "Terms and Conditions",
  info: "Please go through the following terms and conditions carefully so that you are fully aware about the terms of this credit card offer.",
  certCheckbox: "I have read and agree to the above terms and conditions.",
});
