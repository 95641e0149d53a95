/*
 * Texts for the steps a new user completes at the first login, including accepting the terms.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The bank's name is inserted when this module loads, unlike a {placeholder}, which stays in the
 * text.
 */
export const nls = bundle("user-login-configuration", {
  pageTitle: { header: "User Login Flow", termsAndConditions: "Terms and Conditions" },
  sinceYouAreNewUser: "Since you are a new user please complete the first time login steps using your login credentials.",
  fieldname: {
    agree: "I agree to the terms and conditions.",
    line1: `Thank You for choosing ${bank.name}`,
    line2: `We welcome you to the ${bank.name} family.`,
    line3: "Happy Banking!!!",
  },
  buttons: { search: "Search", acceptButton: "Accept", skip: "Skip" },
  messages: { agreeButtonNotSelected: "Please accept the terms and conditions" },
});
