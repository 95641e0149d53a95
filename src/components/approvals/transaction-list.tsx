import { reading } from "@/base-models/calls/reading";
import type { Column } from "@/framework/elements/api/display/columns";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import { type ApprovalPeriod, type ApprovalView, fetchWaitingRequests } from "@/records/approvals";
import type { Transaction } from "@/records/transactions";
import { BatchApproval } from "./batch-approval";
import { withNamesakes } from "./columns";
import { afterDecisions } from "./decisions";
import { countText } from "./kinds";

export interface ListParams extends ApprovalPeriod {
  view?: ApprovalView;
  /**
   * The number of transactions that the previous page has counted. Set if the list has a page of its own, whose heading contains the
   * number.
   */
  countForHeader?: number;
  /** The kind of transactions, if this is the list of another kind. */
  kind?: string;
}

interface Listed {
  kind: string;
  columns: readonly Column<Transaction>[];
  /** The table's label for screen readers. */
  label: string;
}

/**
 * Creates the list of one kind of transaction. On a page of its own it has a heading, within a widget it doesn't. Requests that await the
 * user's approval can be selected.
 */
export const transactionList = ({ kind: own, columns, label }: Listed): Screen<ListParams, Partial<ListParams>> =>
  screen(
    ({ params, rootModel, dashboard }: ComponentParams<ListParams, Partial<ListParams>>) => {
      const kind = params.kind ?? own;
      const { view = rootModel.view ?? "approval", countForHeader } = params;
      const { fromDate, toDate } = params.view ? params : rootModel;
      return viewModel({
        transactions: reading(() => fetchWaitingRequests(view, kind, { period: { fromDate, toDate } })),
        /** IDs of the selected transactions. The list may be reloaded while they are selected. */
        ticked: [] as string[],
        /** The selected transactions, without those that another user has decided on in the meantime. */
        get chosen(): Transaction[] {
          return this.ticked.flatMap((id) => this.transactions.value?.filter(({ transactionId }) => transactionId === id) ?? []);
        },
        get columns() {
          return withNamesakes(columns, this.transactions.value);
        },
        decidable: view === "approval",
        closed: undefined as (() => void) | undefined,
        opened() {
          this.closed?.();
          this.closed = this.decidable ? undefined : afterDecisions(() => this.transactions.read());
          const tell = (count: number) => {
            if (countForHeader !== undefined) dashboard.headerName = countText(kind, count);
          };
          tell(this.transactions.value?.length ?? countForHeader ?? 0);
          // Some may have been decided on since they were counted.
          this.transactions.read().then(() => this.transactions.value && tell(this.transactions.value.length));
        },
        decided() {
          this.ticked = [];
          this.opened();
        },
        open: ({ transactionId }: Transaction) => dashboard.loadComponent("transaction-detail", { transactionId }),
      });
    },
    (vm) => (
      <>
        <Table
          label={label}
          rows={vm.transactions}
          columns={vm.columns}
          onOpen={vm.open}
          selected={vm.chosen}
          onSelect={
            vm.decidable
              ? (rows) => {
                  vm.ticked = rows.map(({ transactionId }) => transactionId);
                }
              : undefined
          }
        />
        {vm.chosen.length > 0 && <BatchApproval transactions={vm.chosen} onDecided={() => vm.decided()} />}
      </>
    ),
  );
