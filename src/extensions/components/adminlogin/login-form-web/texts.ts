/*
 * Labels for the staff login form, registered under the bundle key admin-login.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("admin-login", {
  adminUserLogin: "ADMIN USER LOGIN",
  username1: "Enter Staff ID",
  password1: "Enter HDV Password",
  adminManual: "Admin Manual",
});
