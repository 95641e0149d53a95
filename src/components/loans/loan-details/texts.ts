/*
 * Holds the labels of the loan details page. The keys of `statuses` are the codes in a loan's
 * `status`, so the page can show "Closed" for CLOSED.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-details", {
  header: "Loan Details",
  account: "Loan Account",
  repayment: "Repayment",
  statement: "View Statement",
  schedule: "Schedule Inquiry",
  disbursement: "Disbursement Inquiry",
  services: "Services for this loan",
  borrower: "Name",
  product: "Product Name",
  status: "Status",
  statuses: { ACTIVE: "Active", CLOSED: "Closed" },
  openingDate: "Opened on",
  maturityDate: "Ends on",
  interestRate: "Rate of Interest (%)",
  sanctionedAmount: "Sanctioned Amount",
  outstandingAmount: "Outstanding Amount",
});
