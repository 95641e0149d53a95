/*
 * Supplies the heading, the table descriptions and some column labels for requests that await
 * approval. {count} in the header takes their number, so 3 gives "Pending for Approvals (3)".
 */
import { bundle } from "@/resources/bundle";

/**
 * accountsFinancialList and accountsNonFinancialList have equal texts under separate keys, so a
 * new wording for both has to be entered twice.
 */
export const nls = bundle("corporate-pending-approvals", {
  navBarDescription: "Pending Approvals",
  pendingApprovalsDetails: {
    labels: {
      header: "Pending for Approvals ({count})",
      accountsFinancialList: "Table displaying account details",
      amountFinancialList: "Table displaying non account details",
      accountsNonFinancialList: "Table displaying account details",
      bulkFileList: "List of bulk Files",
      bulkRecordList: "List of Bulk Records",
      otherTransactionsList: "Other Transaction Details",
      paymentList: "List of Payments",
      billPaymentList: "List of Bill Payments",
      tradeFinanceList: "Trade list Details",
      billerName: "Biller Name",
      billerLocation: "Biller Location",
      details: "Details",
      fromAccount: "From Account",
      amount: "Amount",
    },
  },
});
