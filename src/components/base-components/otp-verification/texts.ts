/*
 * Holds the usual words of the code form, which a caller's `message` and `words` can replace.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("otp-verification", {
  sentEitherWay:
    "A verification code has been sent to your registered mobile number or email address. Please enter that code below to complete the process",
  verificationLabel: "Verification Code",
  codeNotReceived: "Didn't get the code",
  resendButton: "Resend Code",
});
