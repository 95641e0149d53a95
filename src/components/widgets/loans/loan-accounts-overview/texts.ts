/*
 * Holds the labels for the loan overview. The screen puts the joined totals into {amount}.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-accounts-overview", {
  accountDetails: {
    labels: {
      loansOverview: "Loan and Finances Overview",
      totalBorrowing: "Total Borrowing  ({amount})",
      currentOutstanding: "Current Outstanding",
      noData: "No data to display",
    },
  },
});
