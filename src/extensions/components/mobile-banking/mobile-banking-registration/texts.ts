/*
 * Holds the section heading and success message for the registration screens.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("mobile-banking-registration", {
  customer: "Customer",
  requestsubmittedsuccess: "Details added successfully.",
});
