/*
 * Texts for the phone login: its form, the ways to log in, the errors and the question about
 * notifications.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * Some keys are looked up at run time. The stored way "pin" finds "Pin", which `loginVia` turns
 * into "Login with Pin", and an error code such as "fp_changed" finds its message. Renaming such a
 * key would lose the name or fall back to `login_error`.
 */
export const nls = bundle("login-form-mobile", {
  pin: "Pin",
  pattern: "Pattern",
  touchid: "Finger Print",
  faceid: "Face ID",
  enableAlternateLogin: "Enable Alternate Login",
  fp_changed: "Fingerprint on this device has been modified. Please login again",
  fp_error: "Fingerprint Authentication Failed. Please Try Again",
  fp_cancelled: "Fingerprint Authentication Dialog Cancelled!",
  fp_token_failed: "Token validation failed. Please login again with Username and password.",
  token_unauthorized_error: "Quick login failed. Please login with Username and password.",
  token_failed_error: "Login failed. Please login after sometime.",
  login_error: "Login failed. Please login after sometime.",
  fp_token_invalid: "User Authentication for quick login failed. Please login again with Username and password.",
  push_window_message: `${bank.name} would like to send notifications. These may include alerts, offers, sounds, badges and images. Would you like to allow the same.`,
  allow: "Allow",
  disallow: "Disallow",
  push_window_title: "Allow Notifications",
  quicksnapshot: "Quick Snapshot",
  loginVia: "Login with {type}",
});
