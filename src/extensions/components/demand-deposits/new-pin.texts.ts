import { bundle } from "@/resources/bundle";

export const nls = bundle("new-pin", {
  headerName: "Debit Card Reset Pin",
  verifyheaderName: "Verify Debit Card Reset Pin",
  pin: "Enter New Pin",
  confirmPin: "Re-Enter New Pin",
  pinValidationMessage: "Please enter a new Debit Card Pin",
  confirmpinValidationMessage: "Please Re-enter the pin.",
  mismatch: "Re-entered Pin does not match.",
  ivalidPinlen: "Enter 4 digits not fewer or more",
  instantHeader: "Instant PIN Generation",
  note: "Please Select ATM/ Debit Card for which you wish to generate pin from the list below",
  instantPin: "Enter New ATM PIN",
  CPin: "Confirm New ATM PIN",
  cardExpiryReview: "Card Expiry(MM/YYYY)",
  reset: "Reset",
  confirmMessage: "Your request for Instant PIN Generation has completed successfully",
  verify: "The PIN of this card changes as soon as you confirm.",
});
