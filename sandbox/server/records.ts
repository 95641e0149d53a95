import type { Identifier } from "@/base-models/values";
import { refuse, say } from "./refusal";

const textOf = (value: unknown): string =>
  typeof value === "object" && value !== null && "value" in value ? String((value as Identifier).value) : String(value ?? "");

type Test<T> = (record: T, wanted: string) => boolean;

/**
 * What a query may ask of records: a field that must be equal, a field with "~" behind it that must hold the text in any case,
 * or a rule of another kind under the query's name for it.
 */
export type Filter<T> = (keyof T & string) | `${keyof T & string}~` | Record<string, Test<T>>;

/** The records that a query asks for. A filter that the query leaves out or empty lets all pass. */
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

/** The record with this key, or a refusal. Keys are looked for under "id" unless another field is named. */
export function findOrRefuse<T extends object>(records: readonly T[], key: string, field: keyof T & string = "id" as keyof T & string): T {
  return records.find((record) => textOf(record[field]) === key) ?? refuse("PERN_COM_0404", say`There is no record "${key}".`, 404);
}

/** The members of a record that an address answers: a list often has less of each than the address of one. */
export const pick = <T extends object, const Name extends keyof T>(record: T, ...names: Name[]): Pick<T, Name> =>
  Object.fromEntries(names.map((name) => [name, record[name]])) as Pick<T, Name>;

/** What the few writes answer under `status` of which the bank says itself that they were done. */
export const done = { result: "SUCCESSFUL" };

const dependents = new Map<object, ((record: never) => void)[]>();

/**
 * What depends on the records of a list holds each of them, by a refusal, or goes with it:
 * `beforeDiscard(payees, ({ id }) => …)`.
 */
export const beforeDiscard = <T extends object>(records: T[], rule: (record: T) => void): void =>
  void dependents.set(records, [...(dependents.get(records) ?? []), rule]);

/** Takes the record with this key out of the list, unless something else holds it. */
export function discard<T extends object>(records: T[], key: string, field?: keyof T & string): T {
  const record = findOrRefuse(records, key, field);
  for (const rule of dependents.get(records) ?? []) rule(record as never);
  records.splice(records.indexOf(record), 1);
  return record;
}
