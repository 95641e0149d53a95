/*
 * Texts of the page that checks the mobile code, with both notices for repeated requests.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-code-verification", {
  signupmsg: "Your Wallet is just a few clicks away.",
  verificationcodemsg: "Please enter your verification code",
  codeResendMsg: "OTP sent again",
  resendMsg: "OTP can be send for maximum 3 times only",
  continue: "Continue",
});
