/*
 * Texts of the performance widget; `heading` also labels its chart.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("performance-analysis-widget", {
  heading: "Performance Analysis",
  account: "Investment Account",
  period: "Investment Period",
  returns: "Annualized Returns in %",
});
