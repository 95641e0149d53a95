/*
 * Holds the titles and descriptions of the loan tiles, to which the screen adds icons.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-action-card", {
  cardData: {
    newLoan: { title: "New Loan", description: "Select products to fulfil \nyour financial needs" },
    loanCalculator: { title: "Loan Calculator", description: "Check your eligibility!" },
  },
});
