/*
 * Shows the first few payments from the approval requests in a table, and opens a payment's
 * details when its row is chosen. The table takes the reading itself as its rows, while
 * withNamesakes gets the payments read so far to work out the columns. The list is read again
 * after decisions, since these can change a payment's status.
 */
import { reading } from "@/base-models/calls/reading";
import { nls as recordTexts } from "@/components/approvals/bulk-record-admin.texts";
import { initiator, withNamesakes } from "@/components/approvals/columns";
import { afterDecisions } from "@/components/approvals/decisions";
import { TransactionStatus } from "@/components/approvals/transaction-status";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchWaitingRequests } from "@/records/approvals";
import type { Transaction } from "@/records/transactions";
import { nls as pending } from "@/resources/nls/corporate-pending-approvals";
import { nls } from "@/resources/nls/recent-payments";

/**
 * The cut is made after the read and keeps the order received: of eight payments, the first five
 * are shown.
 */
const most = 5;
const { labels } = nls;
/**
 * The column labels come from three bundles, so a change to the approval texts also shows up in
 * this table.
 */
const { labels: texts } = recordTexts.bulkRecordAdmin;
const { labels: more } = pending.pendingApprovalsDetails;

interface Params {
  /** If this is given, nothing is read, and the widget is shown without data. */
  staticData?: unknown;
}

/**
 * Any truthy staticData gives an empty list without a request, and the table then shows its empty
 * state.
 */
const recentPayments = ({ params, dashboard }: ComponentParams<Params>) => ({
  payments: reading(async () =>
    params.staticData ? [] : (await fetchWaitingRequests("all", "PAYMENTS", { sample: "recent-payments" })).slice(0, most),
  ),
  closed: undefined as (() => void) | undefined,
  // Arranges only the reads that follow decisions. The reading is also named in the screen's reads
  // option, unlike in widgets whose opened method reads at once.
  opened() {
    this.closed = afterDecisions(() => this.payments.read());
  },
  // Passes on only the id, so the detail screen doesn't depend on the row's data.
  open: ({ transactionId }: Transaction) => dashboard.loadComponent("transaction-detail", { transactionId }),
});

/** The company's latest payments. */
export default screen(
  recentPayments,
  ({ payments, open }) => (
    <PageSection heading={labels.paymentHeader}>
      <Table
        label={labels.paymentHeader}
        rows={payments}
        onOpen={open}
        empty={<EmptyState title={labels.noData} text={labels.subData} />}
        columns={withNamesakes(
          [
            { key: "valueDate", label: texts.valueDate },
            { key: "type", label: texts.type, value: ({ taskDTO }) => taskDTO.name },
            { key: "from", label: more.fromAccount, value: ({ accountId }) => accountId },
            {
              key: "to",
              label: more.details,
              // Gives name and account as separate parts and leaves out an undefined one, so a
              // payment without a creditor name shows just the account.
              value: ({ creditAccountName, creditAccountId }) => [creditAccountName, creditAccountId].filter((part) => part !== undefined),
            },
            { key: "amount", label: more.amount, value: ({ amount }) => amount },
            initiator,
            { key: "status", label: labels.status, value: (payment) => <TransactionStatus {...payment} /> },
          ],
          payments.value,
        )}
      />
    </PageSection>
  ),
  { reads: "payments" },
);
