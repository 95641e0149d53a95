// biome-ignore-all lint/a11y/noRedundantRoles: without them, some browsers don't treat a table that is shown as cards as a table
import type { Column } from "./columns";
import styles from "./table.module.css";
import { FormattedValue, isEmptyValue, isNumeric, type Value } from "./value";

export interface Sums {
  label: string;
  /** The sums by the keys of their columns. */
  values: Readonly<Record<string, Value>>;
}

interface Props<Row extends object> extends Sums {
  columns: readonly Column<Row>[];
  ticks: boolean;
  /** The number of additional columns after those with values, e.g. for actions. */
  extra: number;
}

/** A row with the sums of a table, each in its column. */
export const TableSums = <Row extends object>({ label, values, columns, ticks, extra }: Props<Row>) => (
  <tr role="row" className={styles.sums}>
    {ticks && <td role="cell" className={styles.tick} />}
    {columns.map((column, at) => {
      const value = at ? values[column.key] : label;
      return (
        <td
          key={column.key}
          role="cell"
          className={at ? undefined : styles.title}
          data-label={column.label}
          data-figures={isNumeric(value) || undefined}
          data-empty={isEmptyValue(value) || undefined}
        >
          <FormattedValue value={value} />
        </td>
      );
    })}
    {extra > 0 && <td role="cell" colSpan={extra} className={styles.extra} />}
  </tr>
);
