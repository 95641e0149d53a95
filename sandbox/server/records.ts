import type { Identifier } from "@/base-models/values";
import { refuse, say } from "./refusal";

const textOf = (value: unknown): string =>
  typeof value === "object" && value !== null && "value" in value ? String((value as Identifier).value) : String(value ?? "");

type Test<T> = (record: T, wanted: string) => boolean;

/**
 * A filter that a query can use: a member that has to be equal, a member followed by `~` that has to contain the text in upper or lower
 * case, or another rule under the name of the query's parameter.
 */
export type Filter<T> = (keyof T & string) | `${keyof T & string}~` | Record<string, Test<T>>;

/** The records that match a query. Filters that are missing or empty in the query match all records. */
export function where<T extends object>(records: readonly T[], query: URLSearchParams, ...filters: Filter<T>[]): T[] {
  const tests = filters.flatMap((filter): [string, Test<T>][] => {
    if (typeof filter === "object") return Object.entries(filter);
    const field = filter.replace(/~$/, "") as keyof T & string;
    if (field === filter) return [[field, (record, wanted) => textOf(record[field]) === wanted]];
    return [[field, (record, wanted) => textOf(record[field]).toLowerCase().includes(wanted.toLowerCase())]];
  });
  return records.filter((record) =>
    tests.every(([name, test]) => {
      const wanted = query.getAll(name).filter(Boolean);
      return !wanted.length || wanted.some((value) => test(record, value));
    }),
  );
}

/** Finds the record with this key. Refused if there is none. Keys are in `id` unless another member is named. */
export function findOrRefuse<T extends object>(records: readonly T[], key: string, field: keyof T & string = "id" as keyof T & string): T {
  return records.find((record) => textOf(record[field]) === key) ?? refuse("PERN_COM_0404", say`There is no record "${key}".`, 404);
}

/** The members of a record that an address returns. Lists often return fewer of them than the address of a single record. */
export const pick = <T extends object, const Name extends keyof T>(record: T, ...names: Name[]): Pick<T, Name> =>
  Object.fromEntries(names.map((name) => [name, record[name]])) as Pick<T, Name>;

/** The `status` that only a few writes return to say that they were done. */
export const done = { result: "SUCCESSFUL" };

const dependents = new Map<object, ((record: never) => void)[]>();

/**
 * Adds a rule for records that others depend on. Before a record is deleted, it can refuse that, or delete what depends on the record:
 * `beforeDiscard(payees, ({ id }) => …)`.
 */
export const beforeDiscard = <T extends object>(records: T[], rule: (record: T) => void): void =>
  void dependents.set(records, [...(dependents.get(records) ?? []), rule]);

/** Removes the record with this key from a list. Refused if something that depends on it has to stay. */
export function discard<T extends object>(records: T[], key: string, field?: keyof T & string): T {
  const record = findOrRefuse(records, key, field);
  for (const rule of dependents.get(records) ?? []) rule(record as never);
  records.splice(records.indexOf(record), 1);
  return record;
}
