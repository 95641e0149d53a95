/*
 * Holds the texts of the disbursement page, including a second pair of labels for the totals of
 * "ISL" accounts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-disbursement", {
  disbursement: {
    disbursementDetails: "Disbursement Inquiry",
    sanctionedAmount: "Sanctioned Amount",
    disbursedAmount: "Disbursed Amount",
    FinAmount: "Financed Amount",
    finDisbursedAmount: "Financed Amount Disbursed",
    disbursementDate: "Date",
    amount: "Amount",
    tableLabel: "Loan Disbursement Table",
  },
});
