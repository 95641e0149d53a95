/*
 * Texts of the mobile number page; the page for the code shows `header`, too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-mobile-verification", {
  header: "Sign Up",
  newToBank: "New to Bank ?",
  enterMobileNumber: "Please enter your mobile number to receive the verification code",
  mobileNumber: "Mobile Number",
  receiveCode: "Receive Code",
});
