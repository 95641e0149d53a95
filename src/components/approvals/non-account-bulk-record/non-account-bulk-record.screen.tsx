/*
 * Builds the list for the kind AMT_FINANCIAL_BULK_RECORD, with the columns and label for records
 * of bulk files.
 */
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { columns } from "../columns";
import { transactionList } from "../transaction-list";

const { labels } = nls.pendingApprovalsDetails;

export default transactionList({ kind: "AMT_FINANCIAL_BULK_RECORD", columns: columns.record, label: labels.bulkRecordList });
