/*
 * Holds the heading and the button text of the signing form.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("digisign-auth-screen", {
  header: "Transaction for Digital Signature Maintenance",
  submit: "Submit",
});
