import { shellDevice } from "@/base-models/device";
import type { Challenge } from "@/base-models/second-factor";

/**
 * The screen for each kind of second factor. In the phone's app, "OTP_TPIN" asks for a code from the bank's app for codes, and for the
 * passcode instead of the transaction password.
 */
const screens: Record<string, string | ((challenge: Challenge) => string)> = {
  OTP: "otp-screen",
  TPIN: "tpin-screen",
  OTP_TPIN: shellDevice ? "offline-otp-tpin-screen" : "otp-tpin-screen",
  SEC_QUE: "security-questions",
  SOFT_TOKEN: ({ randomNumber }) => (randomNumber ? "hotp-screen" : "time-based-otp-screen"),
  HARD_TOKEN: "offline-otp-screen",
  HRDT: "offline-otp-screen",
  PKI: "digisign-auth-screen",
};

export function screenFor(challenge: Challenge): string {
  const screen = screens[challenge.authType || "PKI"] ?? "";
  return typeof screen === "string" ? screen : screen(challenge);
}
