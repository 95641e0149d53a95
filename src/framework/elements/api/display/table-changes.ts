import { type Column, cellValue } from "./columns";
import { isFigure, textsOf } from "./value";

interface TableChanges<Row> {
  /** With those at the end that the change takes away. */
  rows: readonly Row[];
  /** What a row was before; null where it wasn't there. */
  before: (row: Row) => Row | null | undefined;
  isGone: (row: Row) => boolean;
}

/** Finds out which rows are new, changed or gone. They are known by what tells them apart, mostly their first text. Elements have none. */
export function tableChanges<Row extends object>(
  rows: readonly Row[],
  earlier: readonly Row[] | undefined,
  columns: readonly Column<Row>[],
): TableChanges<Row> {
  if (!earlier) return { rows, before: () => undefined, isGone: () => false };
  const name =
    columns.find(({ tells }) => tells) ??
    columns.find((column) =>
      [...rows, ...earlier].some((row) => !isFigure(cellValue(row, column)) && textsOf(cellValue(row, column), column).length),
    ) ??
    columns[0]!;
  const nameOf = (row: Row) => textsOf(cellValue(row, name), name).join("\n");
  const rowsByName = new Map(earlier.map((row) => [nameOf(row), row]));
  const names = new Set(rows.map(nameOf));
  const gone = new Set(earlier.filter((row) => !names.has(nameOf(row))));
  return { rows: [...rows, ...gone], before: (row) => rowsByName.get(nameOf(row)) ?? null, isGone: (row) => gone.has(row) };
}
