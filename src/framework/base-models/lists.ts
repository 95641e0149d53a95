type Order = "asc" | "desc";

const isoDate = /^\d{4}(-\d\d(-\d\d(T\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:\d\d)?)?)?)?$/i;

/** What a value is sorted by: dates by their time, texts without regard to case. */
function sortKey(value: unknown): string | number | undefined {
  if (value === 0) return 0;
  if (!value) return undefined;
  if (typeof value === "number" || value instanceof Date) return Number(value);
  const text = String(value);
  const time = isoDate.test(text) ? Date.parse(text.toUpperCase()) : Number.NaN;
  return Number.isNaN(time) ? text.toLowerCase() : time;
}

function compare(one: unknown, other: unknown): number {
  const a = sortKey(one);
  const b = sortKey(other);
  if (a === b) return 0;
  if (a === undefined || b === undefined) return a === undefined ? 1 : -1;
  if (typeof a !== typeof b) return typeof a === "number" ? -1 : 1;
  return a < b ? -1 : 1;
}

/** Sorts a list in place, by one property or by several in turn. What lacks a value comes last, in descending order first. */
export function sortLib<T extends object>(list: T[], properties: keyof T | (keyof T)[], orders: Order | Order[] = "asc"): T[] {
  if (!list || !properties) throw new Error("Specify the data source and atleast one property to sort it by");
  if (!Array.isArray(list)) throw new Error("Specify the data source as an array");
  const signs = [orders].flat().map((order) => (order === "asc" ? 1 : -1));
  const by = [properties].flat() as (keyof T)[];
  return list.sort((a, b) => by.reduce((order, name, at) => order || compare(a[name], b[name]) * (signs[at] ?? 1), 0));
}

export interface Group<T> {
  label: string;
  /** The next level's groups, at the last level the entries. */
  children: Group<T>[] | T[];
}

const read = (record: unknown, path: string) =>
  path.split(".").reduce((value, name) => (value as Record<string, unknown> | null | undefined)?.[name], record);

/** Groups a list by the values at one path, such as "party.id", and each group by those at the next. An entry of a group gives its label. */
export function groupBy<T>(list: readonly T[], [path = "", ...further]: string[], labelOf: (entry: T, path: string) => string): Group<T>[] {
  const groups = new Map<unknown, T[]>();
  for (const entry of list) {
    const value = read(entry, path);
    const group = groups.get(value);
    if (group) group.push(entry);
    else groups.set(value, [entry]);
  }
  return [...groups.values()].map((entries) => ({
    label: labelOf(entries[0]!, path),
    children: further.length ? groupBy(entries, further, labelOf) : entries,
  }));
}

/** What a code stands for in a list of options, or an empty text. */
export function getDescriptionFromCode(options: readonly object[], code: unknown, key = "code", description = "description"): string {
  const found = options.find((option) => read(option, key) === code);
  return String(read(found, description) ?? "");
}
