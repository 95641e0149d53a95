/*
 * Labels for the switch between summary and history, and headings for the panels below.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-dashboard-view", {
  view: "View",
  applications: "Application Summary",
  statusHistory: "Status History",
  fees: "Application Fees",
  documents: "Documents",
  offer: "Offer",
  accountSummary: "Account Summary",
});
