/*
 * Texts for a soft token screen with two steps, separated by the comma in `instructions`. Without
 * `authorizationCode`, the screen shows no row for the challenge's `randomNumber`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("time-based-otp-screen", {
  verificationcode: "One Time Password",
  softTokenVerification: "Soft Token Verification",
  softTokenMessage: "Please follow the steps to generate an OTP (One Time Password)",
  instructions:
    "Open Soft Token Application on your hand held device and login with your PIN. ,Enter the OTP displayed on the screen in the text box below.",
  numberMsg: "Enter only numbers",
  referenceNo: "Reference Number",
  correctOTPMsg: "Enter Correct OTP",
});
