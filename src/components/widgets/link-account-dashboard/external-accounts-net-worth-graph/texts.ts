/*
 * Holds the texts of the net worth graph. `labels` is keyed by type of holding, and names the
 * donut's parts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("net-worth-graph", {
  myNetworth: "My Net Worth",
  netAssetValue: "Net Assets",
  accountSummary: "View More",
  iHave: "Assets",
  iOwe: "Liabilities",
  labels: {
    CSA: "Current + Savings + OD",
    TRD: "Term Deposit",
    LON: "Loans",
    CCA: "Credit Card",
    RD: "Recurring Deposit",
  },
});
