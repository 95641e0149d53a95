/*
 * Holds the labels of the application summary; `tenure` gets its years and months from the loan's
 * requested tenure.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-summary", {
  applicationId: "Application Id",
  applicantName: "Applicant Name",
  submittedOn: "Submitted On",
  accountId: "Account Number",
  accountCreated: "Account Created",
  loanAmount: "Loan Amount",
  requestedTenure: "Tenure",
  tenure: "{years} year(s) {months} month(s)",
  creditLimit: "Credit Limit",
  status: "Status",
  opened: "Your application is complete, and the account is open.",
});
