/*
 * Holds the wording of the widget that charts the largest balances, with the prompt before a
 * choice and the message for an empty result.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-balances-top-four", {
  title: "Top 5 Virtual Account Balances",
  yAxisTitle: "Account Balance",
  selectVirtualEntity: "Virtual Entity",
  selectCurrency: "Currency",
  selectBoth: "Select Virtual Entity and Currency to view details",
  viewChartText: "You are viewing balances of top 5 Virtual Accounts",
  errorMsg: "No Virtual Accounts available for display. Please try a different combination",
});
