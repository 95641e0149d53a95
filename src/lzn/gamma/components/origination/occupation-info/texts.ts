/*
 * Headings for the current and the previous employment.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("occupation-info-gamma", {
  currentEmployment: "Please specify details of your current primary employment",
  previousEmployment: "Previous Employment",
});
