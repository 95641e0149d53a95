import { Checkbox } from "@mantine/core";
import { type IObservableValue, observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { format } from "@/base-models/formatters";
import { closeRemarks } from "@/base-models/messages";
import { nls } from "@/resources/nls/table";
import { type Column, cellValue } from "../display/columns";
import { Table, type TableProps } from "../display/table";
import { textsOf } from "../display/value";
import styles from "./tree-field.module.css";
import { type Branch, leavesOf, Twig } from "./twig";

/** The keys of the transactions that are ticked. */
export type Ticks = IObservableValue<ReadonlySet<string>>;

export const ticksOf = (keys: Iterable<string> = []): Ticks => observable.box(new Set(keys), { deep: false });

interface Props<Row extends object> extends Pick<TableProps<Row>, "label" | "empty"> {
  rows: readonly Row[];
  columns: readonly Column<Row>[];
  /** Returns the transactions that a row can have, by group. */
  tasks: (row: Row) => readonly Branch[];
  /** Returns the transactions that are ticked for a row. */
  ticks: (row: Row) => Ticks;
  /** Label of the checkbox that ticks all transactions of all rows. Without it, nothing can be changed. */
  mapAll?: string;
  /** Label of the checkbox in a row's details that ticks all its transactions. */
  mapRow?: string;
  /** If nothing can be changed, the label of a checkbox that is ticked if every row has all its transactions. */
  allMapped?: string;
  /** Returns true for rows whose transactions can't be changed now. */
  fixed?: (row: Row) => boolean;
}

const tickIn = (ticks: Ticks) => (keys: readonly string[], on: boolean) => {
  closeRemarks(); // closes errors that are being corrected, e.g. that a row has no transactions
  const ticked = new Set(ticks.get());
  for (const key of keys) on ? ticked.add(key) : ticked.delete(key);
  runInAction(() => ticks.set(ticked));
};

/**
 * Rows such as accounts, each of which opens to a tree of transactions to tick:
 * `<TaskMapping label="Accounts" rows={accounts} columns={…} tasks={({ groups }) => groups} ticks={({ ticks }) => ticks} mapAll="Map all" />`.
 */
export const TaskMapping = observer(<Row extends object>(props: Props<Row>) => {
  const { label, rows, columns, empty, tasks, ticks, mapAll, mapRow, allMapped, fixed = () => false } = props;
  const [expanded, setExpanded] = useState(false);
  const [first, ...others] = columns;
  const nameOf = (row: Row) => textsOf(cellValue(row, first!), first).join(" ");
  const isFixed = (row: Row) => !mapAll || fixed(row);
  return (
    <>
      {(mapAll || allMapped) && (
        <AllTicks
          label={mapAll || allMapped!}
          disabled={!mapAll}
          rows={rows.map((row) => ({ ticks: ticks(row), tasks: tasks(row), disabled: fixed(row) }))}
          onTick={setExpanded}
        />
      )}
      <Table
        label={label}
        rows={rows}
        empty={empty}
        // Users who can only read, such as approvers, need to see which transactions a row has. So a row that has only some of them is
        // open.
        expanded={mapAll ? expanded : (row) => isPartly({ ticks: ticks(row), tasks: tasks(row) })}
        columns={[
          {
            ...first!,
            before: mapAll
              ? (row) => <RowTick label={nameOf(row)} ticks={ticks(row)} tasks={tasks(row)} disabled={fixed(row)} />
              : undefined,
          },
          ...others,
          {
            key: "ticked",
            label: nls.ticked,
            // A review needs a text, as it compares both versions.
            value: (row) => (mapAll ? <Count ticks={ticks(row)} tasks={tasks(row)} /> : countOf({ ticks: ticks(row), tasks: tasks(row) })),
          },
        ]}
        details={(row) => (
          <>
            {mapAll && mapRow && <RowTick text={mapRow} label={nameOf(row)} ticks={ticks(row)} tasks={tasks(row)} disabled={fixed(row)} />}
            <Tree label={nameOf(row)} ticks={ticks(row)} tasks={tasks(row)} disabled={isFixed(row)} />
          </>
        )}
      />
    </>
  );
}) as <Row extends object>(props: Props<Row>) => ReactNode;

interface Ticked {
  ticks: Ticks;
  tasks: readonly Branch[];
}

const isPartly = ({ ticks, tasks }: Ticked) => ticks.get().size > 0 && ticks.get().size < tasks.flatMap(leavesOf).length;

interface AllProps {
  label: string;
  rows: readonly (Ticked & { disabled: boolean })[];
  disabled: boolean;
  onTick: (on: boolean) => void;
}

const AllTicks = observer(({ label, rows, disabled, onTick }: AllProps) => {
  const isWhole = ({ ticks, tasks }: Ticked) => ticks.get().size === tasks.flatMap(leavesOf).length;
  const own = rows.filter((row) => !row.disabled && row.tasks.length);
  const isAll = own.length > 0 && own.every(isWhole); // rows that can't be changed don't count
  return (
    <Checkbox
      size="md"
      my="sm"
      label={label}
      disabled={disabled || !own.length}
      checked={isAll}
      indeterminate={!isAll && rows.some(({ ticks }) => ticks.get().size)}
      onChange={() => {
        runInAction(() => {
          for (const { ticks, tasks } of own) tickIn(ticks)(tasks.flatMap(leavesOf), !isAll);
        });
        onTick(!isAll);
      }}
    />
  );
});

interface RowProps extends Ticked {
  label: string;
  disabled: boolean;
}

const RowTick = observer(({ label, text, ticks, tasks, disabled }: RowProps & { text?: string }) => {
  const keys = tasks.flatMap(leavesOf);
  return (
    <Checkbox
      label={text}
      aria-label={text ? undefined : format(nls.select, { row: label })}
      disabled={disabled || !keys.length}
      checked={keys.length > 0 && ticks.get().size === keys.length}
      indeterminate={ticks.get().size > 0 && ticks.get().size < keys.length}
      onChange={({ currentTarget }) => tickIn(ticks)(keys, currentTarget.checked)}
    />
  );
});

const countOf = ({ ticks, tasks }: Ticked) => format(nls.count, { count: ticks.get().size, total: tasks.flatMap(leavesOf).length });
const Count = observer(countOf);

function Tree({ label, ticks, tasks, disabled }: RowProps) {
  const [tick] = useState(() => tickIn(ticks));
  const [ticked] = useState(() => () => ticks.get());
  return (
    <ul className={styles.tree} aria-label={label}>
      {tasks.map((branch) => (
        <Twig key={branch.value} branch={branch} ticked={ticked} tick={tick} disabled={disabled} />
      ))}
    </ul>
  );
}
