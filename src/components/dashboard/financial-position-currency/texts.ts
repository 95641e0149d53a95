/*
 * Holds the texts for the chart by currency. `labels` is also passed whole to `PositionFilter`,
 * which relies on the names `party`, `allParties`, `accountType` and `kinds`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("financial-position-currency", {
  financialPositionDetails: {
    labels: {
      title: "Position By Currency",
      assets: "Assets",
      liabilities: "Liabilities",
      noData: "No data to display",
      party: "Currently displaying data for",
      allParties: "All Parties",
      accountType: "Type Of Account Held",
      kinds: { CON: "Conventional", ISL: "Islamic" },
    },
  },
});
