import { bundle } from "@/resources/bundle";

export const nls = bundle("otp-verification", {
  message: "A verification code has been sent to your registered mobile number. Please enter that code below to complete the process",
  verificationLabel: "Verification Code",
  codeNotReceived: "Didn't get the code",
  resendButton: "Resend Code",
});
