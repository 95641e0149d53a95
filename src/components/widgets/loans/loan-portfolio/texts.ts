/*
 * Holds the labels for the loan portfolio. The keys under kinds also drive the grouping.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-portfolio", {
  accountDetails: {
    labels: {
      loanPortfolio: "Loan Portfolio",
      accountType: "Type Of Account Held",
      kinds: { CON: "Conventional", ISL: "Islamic" },
      noData: "No data to display",
    },
  },
});
