import { bundle } from "@/resources/bundle";

export const nls = bundle("forgot-password", {
  buttons: {
    continueButton: "Continue",
    logInButton: "Login",
  },
  headerName: "Forgot Password",
  messages: {
    enterDetails: "Okay, no problem. Just enter the details below.",
    usernamePlaceholder: "Please enter your email ID",
    enterOtp: "A verification code has been sent to your registered mobile number.  Please enter that code below to complete the process",
    successMessage: "Successful!",
    passwordChangeSuccess: "Password changed successfully!",
    login: "Please click below to login.",
    confirmationMessage: "Your password has been reset",
    password: "Enter at least 8 characters including a number, one uppercase and lowercase letter.",
    verification: "Verification",
    enterPassword: "Please enter your new password",
    otpValidation: "Invalid OTP",
    passwordMatch: "The Password must match!",
  },
  details: {
    nameLabel: "Username",
    passwordLabel: "Password",
    forgotUserName: "Don't remember your Username ?",
    codeNotReceived: "Didn't get the code",
    dobLabel: "Date of Birth",
    newPasswordLabel: "New Password",
    reEnterPasswordLabel: "Re-enter Password",
    resetPassword: "Reset Password",
  },
});
