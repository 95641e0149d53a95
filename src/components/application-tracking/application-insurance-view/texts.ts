/*
 * Holds the labels of the insurance rows and the heading above the premium.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-insurance-view", {
  policyDetails: "Insurance Policy Details",
  premiumDetails: "Policy Premium Details",
  amount: "Premium Amount",
  periodicity: "Periodicity",
});
