/*
 * Texts of the confirmation page for loans. The product names are keyed by product code, not by
 * loan type.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-origination-confirm", {
  header: "Loan application",
  newLoanApplication: "New Loan Application",
  goToApplicationTracker: "Go To Application Tracker",
  applicationNumber: "Application Number",
  productName: { EQLN: "Equipment Loan", TRLN: "Term Loan", WCLN: "Working Capital", RELN: "Real Estate Loan" },
});
