/*
 * Builds the list for the kind LIQUIDITY_MANAGEMENT, with the columns and label of other
 * transactions.
 */
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { columns } from "../columns";
import { transactionList } from "../transaction-list";

const { labels } = nls.pendingApprovalsDetails;

export default transactionList({ kind: "LIQUIDITY_MANAGEMENT", columns: columns.other, label: labels.otherTransactionsList });
