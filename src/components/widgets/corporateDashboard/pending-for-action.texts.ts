/*
 * Holds the wording of the chart of pending requests, for both its groups and its kinds.
 */
import { bundle } from "@/resources/bundle";

/**
 * Apart from the first and the general texts, entries are looked up by group or kind code; a kind
 * without an entry gets its label from kindLabel.
 */
export const nls = bundle("pending-for-action", {
  header: "Pending for Action",
  financialTxn: "Financial",
  nonFinancialTxn: "Non Financial",
  dropDown: "Select the type of transaction",
  noData: "No actions pending",
  ACCOUNT_FINANCIAL: "Accounts",
  ACCOUNT_NON_FINANCIAL: "Accounts",
  AMOUNT_FINANCIAL: "Non Accounts",
  ADMIN_MAINTENANCE: "Administrative Maintenance",
  BULK_FILE: "Bulk File",
  NON_FINANCIAL_BULK_FILE: "Bulk File",
  BULK_RECORD: "Bulk Record",
  NON_FINANCIAL_BULK_RECORD: "Bulk Record",
  PAYEE_BILLER: "Beneficiary and Biller",
  PAYMENTS: "Payments",
  TRADE_FINANCE: "Trade Finance",
  OTHER_TRANSACTION: "Others",
});
