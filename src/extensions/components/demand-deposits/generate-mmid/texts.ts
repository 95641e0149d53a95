import { bundle } from "@/resources/bundle";

export const nls = bundle("generate-mmid", {
  status: "Status",
  selectedAccount: "Select Account",
  accountNumber: "Account Number",
  heading: "View / Generate MMID",
  mmid: "MMID",
  selectedAccountDisplay: "Selected Account",
  generateNewMMID: "Generate MMID",
  notMmid: "You don't have MMID for Selected Account",
  sourceAccount: "Account Number",
  confirm: "Confirm",
  back: "Back",
  cancel: "Cancel",
  okay: "Okay",
  note: "Note",
  popupMsg: "You have not generated MMID, Do you wish to generate MMID?",
  depositDetails: "Deposit Details",
  cardHeading: "Generate MMID",
  reviewHeader: "You initiated a request for generate MMID. Please review details before you confirm!",
  review: "Review",
});
