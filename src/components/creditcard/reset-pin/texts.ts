/*
 * Supplies the texts for setting a PIN, with separate headings for credit and debit cards, between
 * which the view model chooses.
 */
import { bundle } from "@/resources/bundle";

/**
 * The expiry label is joined with each format, so the month field reads "Expiry Date on Card
 * (mm)". The birth date message serves for both a missing and an invalid date.
 */
export const nls = bundle("reset-pin", {
  resetPin: {
    creditCardHeading: "Reset Credit Card PIN",
    debitCardHeading: "Reset Debit Card PIN",
    generatePinHeadText: "You have received an OTP on your mobile number",
    expiryDate: "Expiry Date on Card",
    cvvNumber: "CVV Number",
    cancelConfirm: "Are you sure you want to cancel the operation?",
    enterOTP: "Enter OTP",
    newPin: "Enter New PIN",
    reEnterNewPin: "Re-enter New PIN",
    enterDetails: "Enter Card Details",
    resetPin: "Reset Pin",
    validate: "Validate",
    monthFormat: "mm",
    yearFormat: "yy",
    pinLength: "Enter 4 digits not fewer or more",
    cardNumber: "Card Number",
    enterCvv: "Enter CVV Number",
    mismatch: "Pins entered does not match",
    validMonth: "Please enter valid month",
    validYear: "Please enter valid  year",
    resetPinSuccessMsg: "Reset Credit Card Pin",
    dateOfBirth: "Date of Birth",
    validDateOfBirth: "Please enter valid date of birth",
  },
});
