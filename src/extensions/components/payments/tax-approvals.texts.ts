/*
 * Holds the wording for the two lists of tax payments that await approval, with one set of texts
 * for each level. Both sets start from `shared` and add their own. Only `multi` has
 * `userReference` and `noReference`, and their presence also changes the screen: the first adds a
 * column, the second is passed on as `atLeastOne`.
 */
import { bundle } from "@/resources/bundle";

/**
 * In `approvals`, the placeholder is filled in for each row, so a status of "1" would read "1
 * approvals".
 */
const shared = {
  amount: "Transaction Amount",
  serviceCharge: "Service Charge Amount",
  currency: "Currency",
  total: "Total Amount",
  createdOn: "Created On",
  status: "Status",
  found: "Search Results",
  approvals: "{status} approvals",
};

export const nls = bundle("tax-payment-txns", {
  invalidReference: "Please Enter Alphanumerical Character Only",
  fromAfterTo: "From Date cannot be greater than To date",
  fromAfterToday: "From Date cannot be greater than Current Business date",
  toAfterToday: "To Date cannot be greater than Current Business date",
  single: {
    ...shared,
    header: "Single Level Tax Payments Transactions to Authorize",
    reference: "EBanking Reference No.",
    search: "EBanking Reference Number",
    merchant: "Transaction",
    createdBy: "Created By",
    remarks: "Remarks",
    nothingFound: "No such record found.",
  },
  multi: {
    ...shared,
    header: "Multi Level Tax Payments Authorization Transaction",
    reference: "EBanking Reference No.",
    search: "EBanking Reference No.",
    noReference: "Please enter EBanking Reference No",
    userReference: "User Reference No.",
    merchant: "Merchant Code",
    createdBy: "Initiator Id",
    remarks: "Note",
    nothingFound: "No Records Found",
  },
});
