/*
 * Holds the label of the row that shows the application fee.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-fees-charges", {
  applicationFees: "Application Fees",
});
