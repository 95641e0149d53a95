/*
 * Holds the wording of the widget. `sides` and `none` are keyed by role, so the current role picks
 * the text.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("top-programs-widget", {
  heading: "Top Programs",
  localCurrency: "In Local Currency Equivalent",
  sides: { S: "Receivables", B: "Payables" },
  others: "Others",
  viewAll: "View All Programs",
  none: {
    S: "Currently, there are no 'Receivables' from the spokes",
    B: "Currently, there are no 'Payables' from the spokes",
  },
});
