/*
 * Texts for the global switch and for revoking a user. The update flow also borrows its submit and
 * okay labels from here, so changing those affects three flows.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("brimdigital", {
  globalHeader: "Brimdigital Global Config",
  choice: "Enable/Disable Brimdigital for Corporate Users:",
  reviewed: "Enable/Disable Brimdigital for Corporate Users Review:",
  submit: "Submit",
  okay: "Okay",
  enabled: "Enabled",
  disabled: "Disabled",
  choiceMissing: "Please select Enable/Disable",
  revokeHeader: "Revoke BrimDigital User",
  revoked: "Revoke Brimdigital for Corporate Users:",
  username: "Username",
  usernameMissing: "Please enter your Username",
});
