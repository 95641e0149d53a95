import { sameText } from "./change";
import { type Column, cellValue } from "./columns";
import { isNumeric, textsOf, type Value } from "./value";

/** Rows with their columns. The columns may depend on the record to which the rows belong. */
interface Listed<Row extends object> {
  rows: readonly Row[];
  columns: readonly Column<Row>[];
}

/** A table with its changes. The rows that the change removes are at the end. */
interface TableChanges<Row extends object> extends Listed<Row> {
  /** Returns the row's previous values, by column. Null if the row is new, and undefined if there is nothing to compare. */
  before: (row: Row) => ((column: Column<Row>) => Value) | null | undefined;
  isGone: (row: Row) => boolean;
  /** Returns true if the row is new, changed or removed. */
  isChanged: (row: Row) => boolean;
}

/**
 * Finds the rows that are new, changed or removed. They are matched by the column that identifies them: the one with `rowHeader`, otherwise
 * the first with texts.
 */
export function tableChanges<Row extends object>({ rows, columns }: Listed<Row>, earlier: Listed<Row> | undefined): TableChanges<Row> {
  if (!earlier) return { rows, columns, before: () => undefined, isGone: () => false, isChanged: () => false };
  const name =
    columns.find(({ rowHeader }) => rowHeader) ??
    columns.find((column) =>
      [...rows, ...earlier.rows].some((row) => !isNumeric(cellValue(row, column)) && textsOf(cellValue(row, column), column).length),
    ) ??
    columns[0]!;
  const nameOf = (row: Row) => textsOf(cellValue(row, name), name).join("\n");
  const rowsByName = new Map(earlier.rows.map((row) => [nameOf(row), row]));
  const names = new Set(rows.map(nameOf));
  const gone = new Set(earlier.rows.filter((row) => !names.has(nameOf(row))));
  const asItWas = (row: Row, column: Column<Row>) => cellValue(row, earlier.columns.find(({ key }) => key === column.key) ?? column);
  const before = (row: Row) => {
    const was = rowsByName.get(nameOf(row));
    return was ? (column: Column<Row>) => asItWas(was, column) : null;
  };
  return {
    rows: [...rows, ...gone],
    columns: columns.map((column) => ({ ...column, value: (row: Row) => (gone.has(row) ? asItWas(row, column) : cellValue(row, column)) })),
    before,
    isGone: (row) => gone.has(row),
    isChanged(row) {
      const was = !gone.has(row) && before(row);
      return !was || columns.some((column) => !sameText({ ...column, value: cellValue(row, column) }, { ...column, value: was(column) }));
    },
  };
}
