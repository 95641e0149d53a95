/*
 * Holds the wording of the widget. The order of `spans` matters: the screen names the amounts by
 * position, so the first becomes Overdue and the fifth Above 90.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("finance-maturing-widget", {
  heading: "Finance Maturing",
  financedInvoices: "Financed Invoices",
  amount: "Amount in {currency}",
  spans: { overdue: "Overdue", to30: "Due in 30", to60: "30-60", to90: "60-90", above90: "Above 90" },
  currency: "Currency",
  equivalent: "In Selected Currency Equivalent",
  noRate: "Finances in other currencies aren't counted, as their rate isn't known: {currencies}",
  viewAll: "View All Finances",
  none: "No data to Display.",
  noFinances: "Currently, there are no finances to display.",
});
