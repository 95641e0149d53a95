/*
 * Defines the approval list for bulk records in administration, using the shared adminRecord
 * columns.
 */
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { columns } from "../columns";
import { transactionList } from "../transaction-list";

const { labels } = nls.pendingApprovalsDetails;

export default transactionList({ kind: "BULK_RECORD_ADMIN", columns: columns.adminRecord, label: labels.bulkRecordList });
