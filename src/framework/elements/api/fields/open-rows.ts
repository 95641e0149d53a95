import { isObservable, type ObservableMap, observable, toJS } from "mobx";
import { ValidationTracker } from "./validation-tracker";

/** A row that is being filled in. It isn't in its list yet. */
export interface OpenRow<Row extends object = object> {
  /** Its place in the list: that of the row which it will replace, or the one after the last. */
  at: number;
  /** What its fields work on. */
  row: Row;
  /** The user has just asked for it. */
  asked: boolean;
  tracker: ValidationTracker;
  /** Why the list can't take it. */
  refusal?: string;
  /** What it began with. */
  before: string;
}

export const openRow = <Row extends object>(at: number, row: Row, asked = true): OpenRow<Row> =>
  observable(
    { at, row: observable(toJS(row)), asked, tracker: new ValidationTracker(), refusal: undefined, before: JSON.stringify(row) },
    {},
    { deep: false },
  );

const byRecord = new WeakMap<object, ObservableMap<string, OpenRow>>();

/** A record's open rows, by the names of their lists. They stay with the record where their fields aren't shown. */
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

/** Whether something was entered in a row that no list has taken yet. */
export const hasOpenRows = (record: object): boolean =>
  allIn(record).some((rows) => [...rows.values()].some(({ row, before }) => JSON.stringify(row) !== before));

/** The record is complete without those that are left: no question shows them any more. */
export const dropOpenRows = (record: object): void => {
  for (const rows of allIn(record)) rows.clear();
};

/** An open row to be written down. */
export interface KeptRow {
  /** Its list's. */
  name: string;
  at: number;
  row: object;
  before: string;
}

/** A record's open rows, also those of the records in it, by which `reopenRows` opens them again in another record of the same content. */
export const keptRows = (record: object): readonly (readonly KeptRow[])[] =>
  allIn(record).map((rows) => [...rows].map(([name, { at, row, before }]) => ({ name, at, row: toJS(row), before })));

export const reopenRows = (record: object, kept: readonly (readonly KeptRow[])[]): void =>
  allIn(record).forEach((rows, place) => {
    for (const { name, at, row, before } of kept[place] ?? []) rows.set(name, Object.assign(openRow(at, row, false), { before }));
  });
