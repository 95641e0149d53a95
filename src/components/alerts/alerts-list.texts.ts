/*
 * Holds the alerts page's heading, the modules' names and the description of its navigation bar.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("alerts-list", {
  header: "Manage Alerts",
  labels: {
    "alerts-profile": "Profile",
    "alerts-casa": "Saving & Current",
    "alerts-td": "Term Deposits",
    "alerts-loans": "Loans",
    "alerts-payments": "Payments",
    navBarDescription: "Navigation Bar to select action",
  },
});
