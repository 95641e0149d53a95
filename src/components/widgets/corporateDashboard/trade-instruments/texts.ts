/*
 * Texts for the trade instruments widget: its heading, the names of the three kinds, the columns
 * of the table and the expiry periods of 10, 15 and 30 days that the user can choose from.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("trade-instruments", {
  tempradeInstrumentsDetails: {
    labels: {
      title: "Trade Instruments",
      selectDuration: "Select the expiry duration",
      expiry10: "Expiry in 10 days",
      expiry15: "Expiry in 15 days",
      expiry30: "Expiry in 30 days",
      importLC: "Import LC",
      exportLC: "Export LC",
      guarantee: "Outward Guarantee",
      totalAmount: "Total Amount",
      tradeList: "Trade details list",
      referenceNo: "Reference Number",
      amount: "Amount",
      expiryDate: "Expiry Date",
      noData: "No data to display",
    },
  },
});
