import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-accounts-overview", {
  accountDetails: {
    labels: {
      loansOverview: "Loan and Finances Overview",
      currentOutstanding: "Current Outstanding",
      noData: "No data to display",
    },
  },
});
