import { bundle } from "@/resources/bundle";

export const nls = bundle("time-based-otp-screen", {
  verification: "Verification",
  verificationcode: "One Time Password",
  softTokenVerification: "Soft Token Verification",
  softTokenMessage: "Please follow the steps to generate an OTP (One Time Password)",
  instructions:
    "Open Soft Token Application on your hand held device and login with your PIN. ,Enter the OTP displayed on the screen in the text box below.",
  numberMsg: "Enter only numbers",
  referenceNo: "Reference Number",
  togglePasswordTitle: "Click to toggle password",
  togglePasswordAlt: "Toggle Password",
  notNumberMsg: "Please Enter Only Numbers",
  correctOTPMsg: "Enter Correct OTP",
  allowedAttempts: "Attempts Left",
  note1: "If you have not received the OTP, please click on Regenerate OTP link.",
  note2: "Please contact your branch to check and get your Mobile number modified, if incorrect.",
});
