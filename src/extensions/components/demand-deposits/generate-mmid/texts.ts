/*
 * Holds the texts for viewing and generating an MMID. popupMsg is the question asked first, and
 * reviewHeader the banner on the review that follows.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("generate-mmid", {
  selectedAccount: "Select Account",
  heading: "View / Generate MMID",
  mmid: "MMID",
  generateNewMMID: "Generate MMID",
  notMmid: "You don't have MMID for Selected Account",
  sourceAccount: "Account Number",
  confirm: "Confirm",
  popupMsg: "You have not generated MMID, Do you wish to generate MMID?",
  cardHeading: "Generate MMID",
  reviewHeader: "You initiated a request for generate MMID. Please review details before you confirm!",
});
