/*
 * Lists the financial requests on accounts by giving the shared transaction list their kind,
 * columns and label.
 */
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { columns } from "../columns";
import { transactionList } from "../transaction-list";

const { labels } = nls.pendingApprovalsDetails;

export default transactionList({ kind: "ACCOUNT_FINANCIAL", columns: columns.account, label: labels.accountsFinancialList });
