import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-balance-trends", {
  title: "Balance Trends - Account Level (Top 5 Accounts)",
  groupToolTip: "Value Date:",
  valueToolTip: "Balance:",
  seriesToolTip: "Virtual Account Number:",
  buttonText: "View Trends",
  balanceTrends: "Balance Trends of Virtual Accounts",
  widgetCaption: "You are viewing balance trends of top 5 Virtual Accounts.",
  xAxisTitle: "Current Year",
  yAxisTitle: "Account Balance",
  lengendTitle: "Virtual Accounts",
  notifications: "Notifications",
  noData: "Get balance trends of Virtual Accounts",
  selectEntity: "Virtual Entity",
  selectCurrency: "Currency",
  selectText: "Select Virtual Entity and Currency to view details",
  errorMsg: "No Virtual Accounts available for display. Please try a different combination",
  ok: "Ok",
  error: "Error",
});
