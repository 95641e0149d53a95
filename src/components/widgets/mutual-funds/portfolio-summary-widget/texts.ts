/*
 * Texts of the portfolio summary; `asOnDate` is filled with a date that is already formatted. The
 * invitation takes its texts from another bundle.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("portfolio-summary-widget", {
  heading: "Portfolio Summary",
  reports: "View Reports",
  details: "Investment Details",
  openAnother: "Open another Investment Account",
  change: "* Indicates change over previous value",
  consolidated: "(Following are consolidated figures for all your investment accounts)",
  asOn: "As on {asOnDate}",
});
