/*
 * Holds the wording for the recovery of a forgotten password, from the first questions to the
 * confirmation.
 */
import { bundle } from "@/resources/bundle";

/**
 * The recovery tests find fields and buttons by these exact words, including the space in
 * "Username ?", so a change here has to be made there too.
 */
export const nls = bundle("forgot-password", {
  buttons: {
    continueButton: "Continue",
    logInButton: "Login",
  },
  headerName: "Forgot Password",
  messages: {
    enterDetails: "Okay, no problem. Just enter the details below.",
    successMessage: "Successful!",
    passwordChangeSuccess: "Password changed successfully!",
    login: "Please click below to login.",
    confirmationMessage: "Your password has been reset",
    enterPassword: "Please enter your new password",
    passwordMatch: "The Password must match!",
  },
  details: {
    nameLabel: "Username",
    forgotUserName: "Don't remember your Username ?",
    dobLabel: "Date of Birth",
    newPasswordLabel: "New Password",
    reEnterPasswordLabel: "Re-enter Password",
    resetPassword: "Reset Password",
  },
});
