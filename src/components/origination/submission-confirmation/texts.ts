/*
 * Holds the wording of the confirmation page as one bundle. The page picks the texts by key
 * according to the outcome and fills in the names in braces with `format`, whereas the bank's name
 * and help desk are inserted once, when the module is loaded. Tests look for several of these
 * sentences literally, so a new wording can need a change there too.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The names in braces must match the keys that the page passes to `format`. `congratsMsg` adds the
 * word Account itself, so the page first cuts it off the end of the offer's name: "Everyday
 * Savings Account" becomes "Everyday Savings", and the sentence reads "your new Everyday Savings
 * Account". `refstatus` puts a full stop after the status, so a status text that ends with one
 * would show two. The next steps use their text as the key of the list item, so steps that are
 * shown together need different wordings.
 */
export const nls = bundle("submission-confirmation", {
  thankNote: "Thank you for submitting your application.",
  thankNoteName: "Thank you for submitting your application, {firstName}.",
  congratsMsg: "Congratulations, your new {offerName} Account has been opened!",
  status:
    "Your account has been opened. However, you will be able to access your account only once your opening deposit has been processed.",
  refstatus: "{applicationStatus}. We need to review your information in order to take a decision.",
  payIn: `Pay in your opening deposit: transfer it to the account number above, or bring it to one of our branches. If your bank asks for more than the number, call ${bank.helpDesk}.`,
  msg1: "We will intimate you via email when your opening deposit has been successfully processed.",
  msg2: "A copy of all important documents, including the disclosures and notices, will be mailed to you and will arrive at your residential address within a few working days.",
  msg3: "Your new debit card and Personal Identification Number (PIN) will arrive at your residential address within a few working days once your account has been opened. For added security, your card and PIN will arrive separately in the mail",
  applicationSubmittedAndUnderReview: "Your application has been successfully submitted and is being reviewed.",
  refMsg1:
    "Once your information has been verified, we will send you an Email containing the status of your application. We will follow up with a letter, sent to your residential address, within the next few days of having made our decision.",
  refMsg2:
    "You will be able to access your account when your account has been approved and your opening deposit has been processed. We will intimate you via email and post when your opening deposit has been successfully processed.",
  cardRefMsg1:
    "If approved, your new Credit Card will arrive at your residential address within a few working days. If we are unable to grant you a credit card, we will let you know why in writing.",
  cardAtBranch:
    "If approved, your new Credit Card will be ready at your chosen branch within a few working days. If we are unable to grant you a credit card, we will let you know why in writing.",
  trackMsg1: `You can track your submitted application via the ${bank.name} website in the My Applications section.`,
  appRefNo: "Application Reference Number",
  accNo: "Account Number",
  statusLabel: "Status",
  nxtSteps: "Next Steps",
  waits: "We'll continue once everyone applying with you has registered.",
  /** Shown if everyone has registered, but the loan has changed since. */
  waitsAgain: "We'll continue once everyone applying with you has agreed to the updated loan.",
  sendLink: "Send the link below now, or later from where you track your application.",
  linkSent: "We have sent the link. You can send it again from where you track your application.",
  needsPapers: "The bank needs your documents before it can decide.",
  sendPapers: 'Choose "Track your Application" to see which ones, and upload them there.',
  finished: "Your part of the application is complete.",
  primarySubmits: "The application goes to the bank once the primary applicant submits it.",
});
