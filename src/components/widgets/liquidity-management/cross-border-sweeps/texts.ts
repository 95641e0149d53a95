/*
 * Holds the labels for the table of cross-currency sweeps. The five in the heading is fixed text,
 * not counted from rows.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("cross-border-sweeps", {
  header: "Top 5 Cross Currency Sweeps",
  table: "Cross Border Sweep Details",
  currencyList: "Currency List",
  structure: "Structure",
  sweepOut: "Sweep Out",
  sweepIn: "Sweep In",
  exchangeRate: "Exchange Rate",
  noData: "No Cross Currency Sweeps Available",
  noDataText: "Check this section for cross border currency sweeps",
});
