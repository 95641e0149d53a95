/*
 * Texts of the overview of a loan application. Those with braces are templates, whose placeholders
 * the screen fills with formatted values.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-application-listing-details", {
  componentHeader: "Application Tracker",
  AmountOf: "Amount of {amount}",
  On: "On {date}",
  CustomerName: "Customer Name",
  Documents: "Documents",
  ViewDocuments: "View/Download Your Documents",
  ApplicationsDetails: "Applications Details",
  ViewApplicationsDetails: "View Your Application",
  loanAppliedFor: "Loan Applied for",
});
