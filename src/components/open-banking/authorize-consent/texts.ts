/*
 * Holds the wording of the page on which a customer allows or denies an application's request.
 * Names in braces are placeholders, so they have to stay the same when a text is reworded.
 * `validUntil` ends in a placeholder for the phrase made from `date`; the page's test expects them
 * joined, as "Household Book will access your information", later followed by "until: " and a
 * digit.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("authorize-consent", {
  heading: {
    AccountConsentAuthorization: "Consent Authorization",
    PaymentConsentAuthorization: "Confirm Payment Account",
  },
  ConsentAuthorization: {
    Selectandconfirmaccounts: "Select and confirm account(s) to share information with {touchPointName}.",
    SelectDebitorAccount: "Please select the account to pay from:",
    selectDetail: "Please check the details below are correct.",
  },
  amount: "Amount",
  validUntil: "Note: {touchPointName} will access your information from selected account(s) {validUntilDate}",
  date: "until: {date}.",
  askedBy: "Asked by",
  merchantName: "Merchant Name",
  paymentReference: "Payment Reference",
  sortCode: "Sort Code",
  accountValue: "{accountType} | {accountNumber}",
  grant: "Allow",
  refuse: "Deny",
  incomplete: "The application you came from didn't say what it needs. Please go back and start again.",
  /** Used if the bank doesn't return the application's name. */
  application: "the application you came from",
  kept: "Your answer has been saved. You can close this page and return to the application.",
  unsafe: "Your answer was saved, but the link back to the application isn't secure. You can close this page.",
});
