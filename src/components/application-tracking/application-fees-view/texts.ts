/*
 * Holds the texts that the list of fees and the step for paying them share.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-fees-view", {
  atotal: "Total Fees",
  noApplicationFees: "There are no application fees for this submission",
});
