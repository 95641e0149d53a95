/*
 * Lists sweeps in a table whose columns depend on their status. The columns that several statuses
 * share are defined once and spread into `columnsOf`, from which the component picks one list by
 * `status`. Rows and page size go to `Table` as they are.
 */
import { observer } from "mobx-react-lite";
import type { Column } from "@/framework/elements/api/display/columns";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import type { Sweep, SweepStatus } from "@/records/liquidity";
import { intoOf, outOf } from "./sweeps";
import { nls } from "./view-sweep-log.texts";

const structure: Column<Sweep>[] = [
  { key: "paymentInititatedTimestamp", label: nls.dateTime, date: "dateTimeFormat" },
  { key: "structureDescription", label: nls.structureDetails, rowHeader: true },
  { key: "instructionDescription", label: nls.instruction },
  { key: "sweepType", label: nls.type, options: optionsOf(nls.types) },
];

/**
 * Money is shown as flowing from the child account to the parent account.
 */
const accounts: Column<Sweep>[] = [
  { key: "childAccountNo", label: nls.sourceAccount },
  { key: "parentAccountNo", label: nls.destinationAccount },
];

/**
 * The two accounts are listed separately for `S`, so that each amount can stand next to its
 * account, with the exchange rate between them. The amounts come from `outOf` and `intoOf`, not
 * from a member named like the key.
 */
const columnsOf: Record<SweepStatus, Column<Sweep>[]> = {
  upcoming: [...structure, ...accounts],
  S: [
    ...structure,
    { key: "childAccountNo", label: nls.sweepOutAccount },
    { key: "out", label: nls.sweepOutAmount, value: outOf },
    { key: "fxRate", label: nls.exchangeRate },
    { key: "parentAccountNo", label: nls.sweepInAccount },
    { key: "in", label: nls.sweepInAmount, value: intoOf },
  ],
  E: [...structure, ...accounts, { key: "exceptionMessage", label: nls.exceptionMessage }],
};

interface Props {
  status: SweepStatus;
  /**
   * Takes its type from `Table`, so this accepts rows in whatever form the table does.
   */
  rows: TableProps<Sweep>["rows"];
  pageSize?: number;
}

export const SweepTable = observer(({ status, rows, pageSize }: Props) => (
  <Table
    label={nls.table}
    rows={rows}
    columns={columnsOf[status]}
    empty={<EmptyState title={nls.noSweeps} text={nls.noSweepsText} />}
    pageSize={pageSize}
  />
));
