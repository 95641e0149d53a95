/*
 * Texts of the flow that changes an account's message language. The maperror text takes the place
 * of the current language when the bank has none for the account, and successMsg and errorMsg are
 * tied to confirmation outcomes.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("vernacular-sms", {
  cardHeading: "Vernacular SMS",
  language: "Current Language",
  selectedLanguage: "Selected Language",
  selectNewLanguage: "Select New Language",
  sendSMS: "Send SMS",
  sentMsg: "Message sent successfully",
  maperror: "No Mapping Available",
  reviewMessageParty: "You initiated a request for change in Language for SMS. Please review details before you confirm!",
  successMsg: "Transaction Complete successfully",
  errorMsg: "Your request for change in language for SMS has failed",
  account: "Select Account",
  selectedAccount: "Selected Account",
});
