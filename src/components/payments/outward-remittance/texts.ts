/*
 * Holds the wording of the outward remittance search: its heading, the labels of its list and
 * details, and the names of the statuses.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys under statuses are data, not just names: they have to equal the codes in a remittance's
 * status, such as SNT for "Sent".
 */
export const nls = bundle("outward-remittance", {
  outwardRemittance: {
    header: "Outward Remittance Inquiry",
    uetr: "UETR",
    status: "Status",
    refNumber: "Reference Number",
    debitAccountDetails: "Debit Account Details",
    debitAccountNumber: "Debit Account Number",
    debitAccountName: "Debit Account Name",
    debitAccountBranch: "Debit Account Branch",
    debitAmount: "Debit Amount",
    remittedAmount: "Remitted Amount",
    bankCharges: "Bank Charges",
    payeeDetails: "Beneficiary Details",
    payeeName: "Beneficiary Name",
    payeeAddressDetails: "Beneficiary Address",
    transactionDetails: "Transaction Details",
    bankDetails: "Bank Details",
    purpose: "Purpose of Remittance",
    description: "Description",
    details: "Outward Remittance Details List",
    statuses: { COM: "Completed", SNT: "Sent", TOT: "Time out", ERR: "Transaction Failure" },
  },
});
