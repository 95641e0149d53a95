/*
 * Holds the texts for creating or resetting a login password, from the first questions to the
 * success message. The title of the terms contains the bank's name, which comes from the shared
 * bank record.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The headings follow the steps: "headerNameVerify" stands above the last check, and
 * "headerNameConfirm" replaces it once the password is set. An asterisk in a label is part of the
 * text, so a screen that only displays the value has to remove it.
 */
export const nls = bundle("bank-forgot-password", {
  headerName: "Create/Reset Login Password",
  headerNameVerify: "Verify Create/Reset Login Password",
  headerNameConfirm: "Confirm Create/Reset Login Password",
  buttons: {
    continueButton: "Continue",
    confirmButton: "Confirm",
    logInButton: "Login",
  },
  messages: {
    enterDetails: "Please enter below details to reset Internet Banking Login Password.",
    enterPassword: "Please enter your new Login password",
    passwordresetSuccess: "Thank you for using the facility. Your Internet Banking Login Password is now set. Please click below to Login.",
    agreementCheck: "Please accept the Terms and Conditions",
    terms: "I agree to Terms and Conditions",
    termsAndConditionsPopUp: `${bank.name} Terms and Conditions`,
    transaction: "Enter details of any one of the last five transactions",
    amount: "Amount",
  },
  details: {
    forgotUserName: "Don't remember your Username ?",
    mobile: "Mobile Number*",
    country: "Country",
    dT: "Debit Transactions",
    cT: "Credit Transactions",
    reEnterPasswordLabel: "Re-enter Login Password",
  },
  error: {
    invalidDCT: "Kindly enter debit amount/credit amount",
  },
  header: {
    success: "Successful",
  },
});
