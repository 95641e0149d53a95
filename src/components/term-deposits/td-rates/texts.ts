/*
 * Holds the English texts for the table of deposit rates and its heading.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-rates", {
  termDepositRates: {
    labels: { title: "TD Rates", amount: "Amount", period: "Period", interestRate: "Interest Rate", description: "Term Deposit Rate List" },
  },
});
