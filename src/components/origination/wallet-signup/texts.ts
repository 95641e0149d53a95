/*
 * Texts of the start page, for signing up, logging in and resetting a password.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-signup", {
  header: "Wallets",
  easyPayments: "Quick and Easy Payments!",
  signUp: "Sign up",
  login: "Login",
  forgotPassword: "Forgot Password ?",
});
