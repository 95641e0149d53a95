/*
 * Holds the texts for checking the password, asking for permission and reporting why a login
 * method couldn't be set up.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys under errors are the phone's error codes, which the view model uses for its lookup, so
 * they can't be renamed freely. An unknown code gets the outer login_error.
 */
export const nls = bundle("security-landing", {
  verifyUser: "Verify User",
  enterPassword: "Enter Password",
  login_error: "Login failed. Please login after sometime.",
  invalidCredentials: "Invalid Password",
  pleaseAllow: "Allow Application to store your device ID?",
  allow: "Allow",
  deny: "Deny",
  proceed: "Proceed",
  done: "You can now use it to log in on this phone.",
  errors: {
    fp_changed: "Fingerprint on this device has been modified. Please login again.",
    fp_error: "Fingerprint Authentication Error:",
    fp_cancelled: "Fingerprint Authentication Dialog Cancelled!",
    fp_token_failed: "Token validation failed. Please login again with user-name and password.",
    token_unauthorized_error: "Quick login failed. Please login with user-name and password.",
    token_failed_error: "Login failed. Please login after sometime.",
    login_error: "Login failed. Please login after sometime.",
    fp_token_invalid: "User Authentication for quick login failed. Please login again with user-name and password.",
  },
});
