/*
 * Holds the wording for balance trends: the axes, the tooltips, the labels for entity and
 * currency, and the messages for missing data.
 */
import { bundle } from "@/resources/bundle";

/**
 * The title and the caption speak of five accounts, which is also the limit that `largestOf` in
 * the model applies.
 */
export const nls = bundle("virtual-account-balance-trends", {
  title: "Balance Trends - Account Level (Top 5 Accounts)",
  groupToolTip: "Value Date:",
  valueToolTip: "Balance:",
  seriesToolTip: "Virtual Account Number:",
  xAxisTitle: "Period",
  yAxisTitle: "Account Balance",
  lengendTitle: "Virtual Accounts",
  buttonText: "View Trends",
  balanceTrends: "Balance Trends of Virtual Accounts",
  widgetCaption: "You are viewing balance trends of top 5 Virtual Accounts.",
  noData: "Get balance trends of Virtual Accounts",
  selectEntity: "Virtual Entity",
  selectCurrency: "Currency",
  selectText: "Select Virtual Entity and Currency to view details",
  errorMsg: "No Virtual Accounts available for display. Please try a different combination",
  error: "Error",
});
