// biome-ignore-all lint/a11y/noRedundantRoles: without them, some browsers don't treat a table that is shown as cards as a table
import { VisuallyHidden } from "@mantine/core";
import { IconArrowDown, IconArrowsSort, IconArrowUp } from "@tabler/icons-react";
import type { ReactNode } from "react";
import { nls } from "@/resources/nls/table";
import type { Column, Order } from "./columns";
import styles from "./table.module.css";

interface Props<Row> {
  columns: readonly Column<Row>[];
  /** The keys of columns with figures, which are aligned at their end. */
  figures: ReadonlySet<string>;
  /** The keys of columns that can't be sorted, e.g. because they contain elements. */
  unsorted: ReadonlySet<string>;
  order: Order | undefined;
  onOrder: (order: Order) => void;
  /** `ticks` is true if rows can be selected. `selectAll` is the checkbox for all rows, if it stands in the table's head. */
  ticks: boolean;
  selectAll: ReactNode;
  extra: readonly { label: string; isShown?: boolean }[];
}

/** The column names, which are buttons that sort the table. */
export const TableHead = <Row,>({ columns, figures, unsorted, order, onOrder, ticks, selectAll, extra }: Props<Row>) => (
  <thead role="rowgroup">
    <tr role="row" data-label={nls.sortBy}>
      {ticks && (
        <th scope="col" role="columnheader" className={styles.tick} data-label={selectAll ? nls.selectAll : undefined}>
          {selectAll}
        </th>
      )}
      {columns.map(({ key, label, head }) => {
        if (unsorted.has(key))
          return (
            <th key={key} scope="col" role="columnheader" className={styles.unsorted} data-head={!!head || undefined}>
              <span>{label}</span>
              {head}
            </th>
          );
        const direction = order?.key === key ? (order.descending ? "descending" : "ascending") : undefined;
        const Icon = direction ? (order?.descending ? IconArrowDown : IconArrowUp) : IconArrowsSort;
        return (
          <th key={key} scope="col" role="columnheader" aria-sort={direction} data-figures={figures.has(key) || undefined}>
            <button type="button" className={styles.sort} onClick={() => onOrder({ key, descending: direction === "ascending" })}>
              <span>{label}</span>
              <Icon aria-hidden size="1em" />
            </button>
          </th>
        );
      })}
      {extra.map(({ label, isShown }) => (
        <th key={label} scope="col" role="columnheader" className={styles.extra}>
          {isShown ? <span className={styles.unsorted}>{label}</span> : <VisuallyHidden>{label}</VisuallyHidden>}
        </th>
      ))}
    </tr>
  </thead>
);
