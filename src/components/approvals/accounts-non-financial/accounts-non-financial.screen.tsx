/*
 * Lists the non-financial requests on accounts, using the shared transaction list with the columns
 * for general requests.
 */
import { nls } from "@/resources/nls/corporate-pending-approvals";
import { columns } from "../columns";
import { transactionList } from "../transaction-list";

const { labels } = nls.pendingApprovalsDetails;

export default transactionList({ kind: "ACCOUNT_NON_FINANCIAL", columns: columns.request, label: labels.accountsNonFinancialList });
