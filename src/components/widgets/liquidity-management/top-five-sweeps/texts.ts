/*
 * Holds the labels for the sweep chart. The screen fills in the currency, structure and date.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("top-five-sweeps", {
  header: "Top 5 Sweeps in {currency}",
  label: "Top Five Sweeps",
  currency: "Currency",
  sweeps: "Sweeps",
  sweep: "{structure}, {date}",
  noData: "No Top Five Sweeps Available",
  noDataText: "Check this section for top five sweeps",
});
