import type { ReactNode } from "react";
import type { Amount } from "@/base-models/values";
import { isAmount, textsOf, type Value, type ValueFormat } from "./value";

interface Shared<Row> extends ValueFormat {
  label: string;
  /** Stands in the column's head, such as a box that ticks all of its boxes. Only columns of elements have it. */
  head?: ReactNode;
  /** Only numbers the rows: it is the next column that opens one. */
  rowNumber?: boolean;
  /** The column tells a row from the others, and opens it, where the first one doesn't. */
  rowHeader?: boolean;
  /** Its boxes or buttons choose the rows, or are their dates: on a card each stands before the title. */
  chooses?: boolean;
  /** Stands before the value and is no part of it, such as a portrait. */
  before?: (row: Row) => ReactNode;
}

/** The members of a row that can be shown as they are. */
type Shown<Row> = { [Key in keyof Row]-?: Row[Key] extends Value ? Key : never }[keyof Row] & string;

/** A column shows a member of its row, or what `value` makes of the row. */
export type Column<Row> = Shared<Row> &
  (
    | {
        key: Shown<Row>;
        /** The member that holds the amount's currency. */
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

/** Rows without a value come after all others, and so first where the order is turned round. */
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
  if (typeof value === "string" && !options) return value || undefined; // dates stay as the server writes them, which sorts them
  return textsOf(value, { options })[0];
}
