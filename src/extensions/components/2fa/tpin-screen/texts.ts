/*
 * Texts for both forms of the transaction secret. Keys with `Tpass` are the phone app's wording,
 * their counterparts that of the browser, while `correctOTPMsg` serves both. The seven digits in
 * `messageTpass` must match the length of the screen's code field.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tpin-screen", {
  message: "Please enter Transaction Password below to complete the process",
  messageTpass: "Please enter your 7-Digit Transaction Passcode below to complete the process",
  verificationcode: "Transaction Password",
  verificationcodeTpass: "Transaction Passcode",
  resendcode: "Resend Code",
  resendCodeTitle: "Click here to resend code",
  resendcode_msg: "Did not get the code?",
  invalidOTP: "Invalid Transaction Password",
  otpPageSection: "Transaction Password Verification",
  correctOTPMsg: "Enter Correct Transaction Password",
  passcodeLink: "Click here to reset your Transaction Passcode",
  tpinChangeLink: "Click here to Change Transaction Password",
  note2: "Please do not share your passwords/OTP with anyone for security reasons.",
});
