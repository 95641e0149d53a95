/*
 * Supplies the texts of the forced password change, before and after it succeeds.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("force-change-password", {
  changeYourPassword: "Please change your password for security reasons.",
  userName: "Username",
  successMessage: "Password changed successfully!",
  confirmationMessage: "Please click below to login.",
});
