/*
 * Holds the wording of the mapping review: its titles, prompt and row labels.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-dashboard-mapping", {
  transactionName: "Dashboard Mapping",
  heading: "Review Dashboard Mapping",
  review: "Review dashboard mapping before you confirm!",
  value: "Mapping Value",
  template: "Template",
});
