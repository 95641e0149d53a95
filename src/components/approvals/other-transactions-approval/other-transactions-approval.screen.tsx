/*
 * Builds the list for the kind OTHER_TRANSACTION, from the column set `otherWithSubject` and the
 * label for other transactions.
 */
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { columns } from "../columns";
import { transactionList } from "../transaction-list";

const { labels } = nls.pendingApprovalsDetails;

export default transactionList({ kind: "OTHER_TRANSACTION", columns: columns.otherWithSubject, label: labels.otherTransactionsList });
