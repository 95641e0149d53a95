/*
 * Texts that warn of an expiring login password and offer to change it.
 */
import { bundle } from "@/framework/nls";

export const nls = bundle("warning", {
  message: "Your login password is about to expire in {passwordExpiryDays} days, please change your login password.",
  changePassword: "Change Login Password",
});
