/*
 * Holds the texts of the notice shown instead of a forbidden screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("access-denied", {
  headerTxt: "Access Denied",
  bodyTxt: "Sorry, You are not authorized to access this page",
  goBack: "You can go back to:",
  homePage: "Home Page",
});
