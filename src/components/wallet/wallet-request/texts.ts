/*
 * Texts for requesting money. They're passed to TransferFields as a whole, which shows
 * `description` as the heading of its section.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-request", {
  header: "Request",
  description: "From your contacts",
  who: "From",
  placeholder: "Enter Email Id/Mobile Number",
  missing: "Please provide recipient information",
  amount: "Amount",
  comments: "Comments",
  sendRequest: "Send Request",
  confirm: "Confirm",
  sent: "Your request has been sent successfully.",
});
