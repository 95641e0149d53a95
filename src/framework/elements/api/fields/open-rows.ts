import { isObservable, type ObservableMap, observable, toJS } from "mobx";
import { ValidationTracker } from "./validation-tracker";

/** A row that is being edited. Its content isn't in the list yet. */
export interface OpenRow<Row extends object = object> {
  /** Index in the list: that of the row to replace, or the one after the last for a new row. */
  at: number;
  /** The record that its fields edit. */
  row: Row;
  /** True if the user has just opened the row, so that it gets the focus. */
  asked: boolean;
  tracker: ValidationTracker;
  /** The reason why the row can't be added to the list, e.g. that it's a duplicate. */
  refusal?: string;
  /** The row's initial content, as JSON. */
  before: string;
}

export const openRow = <Row extends object>(at: number, row: Row, asked = true): OpenRow<Row> =>
  observable(
    { at, row: observable(toJS(row)), asked, tracker: new ValidationTracker(), refusal: undefined, before: JSON.stringify(row) },
    {},
    { deep: false },
  );

const byRecord = new WeakMap<object, ObservableMap<string, OpenRow>>();

/** Returns a record's open rows, by the names of their lists. They are kept while their fields aren't shown. */
export function openRowsOf(record: object): ObservableMap<string, OpenRow> {
  let rows = byRecord.get(record);
  if (!rows) {
    rows = observable.map<string, OpenRow>([], { deep: false });
    byRecord.set(record, rows);
  }
  return rows;
}

const allIn = (record: object): ObservableMap<string, OpenRow>[] => [
  openRowsOf(record),
  ...Object.values(record).flatMap((value) => (isObservable(value) ? allIn(value) : [])),
];

/** True if something was entered in a row that isn't in its list yet. */
export const hasOpenRows = (record: object): boolean =>
  allIn(record).some((rows) => [...rows.values()].some(({ row, before }) => JSON.stringify(row) !== before));

/** Discards the open rows of a record that is complete. Those that are left belong to questions that are no longer asked. */
export const dropOpenRows = (record: object): void => {
  for (const rows of allIn(record)) rows.clear();
};

/** An open row in a form that can be saved. */
export interface KeptRow {
  /** Name of its list. */
  name: string;
  at: number;
  row: object;
  before: string;
}

/**
 * Returns the open rows of a record, and of the records in it, so that they can be saved. `reopenRows` opens them again in another record
 * with the same content.
 */
export const keptRows = (record: object): readonly (readonly KeptRow[])[] =>
  allIn(record).map((rows) => [...rows].map(([name, { at, row, before }]) => ({ name, at, row: toJS(row), before })));

export const reopenRows = (record: object, kept: readonly (readonly KeptRow[])[]): void =>
  allIn(record).forEach((rows, place) => {
    for (const { name, at, row, before } of kept[place] ?? []) rows.set(name, Object.assign(openRow(at, row, false), { before }));
  });
