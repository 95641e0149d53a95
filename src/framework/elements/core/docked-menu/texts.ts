/*
 * Holds the texts of the docked menu. The keys of `labels` are the values that an entry has as its
 * `label`, and `{details}` is filled with the text found there.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("docked-menu", {
  labels: {
    dashboard: "Home",
    trends: "Trends",
    "dashboard-quick-links": "Quick Access",
    "payment-landing": "Payments",
    "demand-deposits": "Accounts",
    "term-deposits": "Term Deposit",
    loans: "Loans",
  },
  clickHere: "Click here to go to {details}",
  navBarDescription: "Docked Menu Navigation Bar",
  expandDockedButton: "Click to View Options",
});
