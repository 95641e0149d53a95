import type { ReactNode } from "react";
import type { Amount } from "@/base-models/values";
import { isAmount, textsOf, type Value, type ValueFormat } from "./value";

interface Shared<Row> extends ValueFormat {
  label: string;
  /**
   * Content for the column's head, such as a checkbox for all of its boxes. It's shown only if the column can't be sorted, e.g. because it
   * contains elements.
   */
  head?: ReactNode;
  /** True if the column only numbers the rows. The next column then opens a row. */
  rowNumber?: boolean;
  /** True if this column identifies a row and opens it, instead of the first one. */
  rowHeader?: boolean;
  /** True if the column contains checkboxes or buttons that choose a row, or its date. On a card, they stand before the title. */
  chooses?: boolean;
  /** Content before the value that isn't part of it, such as a portrait. */
  before?: (row: Row) => ReactNode;
}

/** The members of a row that can be shown as they are. */
type Shown<Row> = { [Key in keyof Row]-?: Row[Key] extends Value ? Key : never }[keyof Row] & string;

/** A column shows a member of its row, or what `value` makes of the row. */
export type Column<Row> = Shared<Row> &
  (
    | {
        key: Shown<Row>;
        /** The member that contains the currency, if this one is an amount. */
        amount?: keyof Row & string;
        value?: undefined;
      }
    | { key: string; value: (row: Row) => Value }
  );

export function cellValue<Row extends object>(row: Row, column: Column<Row>): Value {
  if (column.value) return column.value(row);
  const value = row[column.key] as Value;
  if (!column.amount || value == null) return value;
  return { amount: Number(value), currency: String(row[column.amount]) } satisfies Amount;
}

export interface Order {
  key: string;
  descending?: boolean;
}

/** Sorts rows by a column. Rows without a value come last or, in descending order, first. */
export function sorted<Row extends object>(
  rows: readonly Row[],
  columns: readonly Column<Row>[],
  order: Order | undefined,
): readonly Row[] {
  const column = columns.find(({ key }) => key === order?.key);
  if (!column) return rows;
  const direction = order?.descending ? -1 : 1;
  const keys = rows.map((row) => ({ row, key: sortKey(cellValue(row, column), column) }));
  keys.sort(({ key: a }, { key: b }) => {
    if (a === undefined || b === undefined) return direction * (Number(a === undefined) - Number(b === undefined));
    return direction * (typeof a === "number" && typeof b === "number" ? a - b : collator.compare(String(a), String(b)));
  });
  return keys.map(({ row }) => row);
}

const collator = new Intl.Collator(undefined, { numeric: true, sensitivity: "base" });

function sortKey(value: Value, { options }: ValueFormat): string | number | undefined {
  if (isAmount(value)) return value.amount ?? undefined;
  if (value instanceof Date) return value.getTime();
  if (typeof value === "number" && !options) return value;
  // Dates need no conversion: they sort correctly as the server writes them, e.g. `2027-03-01`.
  if (typeof value === "string" && !options) return value || undefined;
  return textsOf(value, { options })[0];
}
