/*
 * Holds the wording of the bills widget; both legend texts expect a currency, which the widget
 * fills in through format.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payable-receivable-bills", {
  payableReceivableBillsDetails: {
    labels: {
      title: "Bills Receivable/Payable",
      standloneBills: "Standalone Bills",
      billsUnderLc: "Bills Under LC",
      receivableLegendText: "Receivable ({currency})",
      payableLegendText: "Payable ({currency})",
      noData: "No data to display",
    },
  },
});
