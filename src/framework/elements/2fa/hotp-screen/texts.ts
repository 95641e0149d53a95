/*
 * Texts for the `hotp` soft token screen. The commas in `instructions` separate its three steps,
 * so another comma within a step would split it in two. `authorizationCode` makes the screen show
 * the challenge's `randomNumber`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("hotp-screen", {
  verificationcode: "Verification Code",
  softTokenVerification: "Soft Token Verification",
  softTokenMessage: "Please enter the code appearing on your soft token application",
  instructions:
    "Open soft token application on your hand held device and login with your PIN. ,Enter the authorization code displayed on the soft token application and generate OTP. ,Enter the OTP in the text box below.",
  numberMsg: "Enter only numbers",
  referenceNo: "Reference Number",
  authorizationCode: "Authorization Code",
  correctOTPMsg: "Enter Correct OTP",
});
