/*
 * Holds the labels and the heading of the activation code screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("MB-activation-code-generation", {
  MBactivationcodegeneration: "MB Activation Code Generation",
  mobileNumber: "Mobile Number",
  branch: "Branch",
});
