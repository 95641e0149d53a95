/*
 * Texts shown while an external payment is verified and once it fails.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("external-funding-verification", {
  wait: "Please Do not refresh or click on back button",
  externalResource: "External Resource",
  failed: "Transaction Failed",
});
