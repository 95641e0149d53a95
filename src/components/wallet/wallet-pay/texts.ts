/*
 * Texts of the payment flow. TransferFields receives the whole bundle and relies on `who`,
 * `placeholder`, `missing`, `amount` and `comments`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-pay", {
  header: "Pay",
  who: "Pay Who",
  placeholder: "Enter Email Id / Mobile Number",
  amount: "Amount",
  comments: "Comments",
  confirm: "Confirm",
  missing: "Please provide recipient information",
  check: "Please check the email address or mobile number. If it has no wallet yet, the first person to open one with it gets the money.",
});
