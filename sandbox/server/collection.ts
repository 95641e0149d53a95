import { digits } from "./digits";
import { discard, type Filter, findOrRefuse, where } from "./records";
import { type Area, get, patch, post, put, type Resource, remove } from "./resource";
import type { Shape, Shaped } from "./shape";
import { stored } from "./state";

/** Lists and records by the address where they are stored, e.g. the employments of one applicant. */
const kept = stored(() => new Map<string, object>());

/** Deletes what is stored at an address and below it. */
export function forget(path: string): void {
  for (const address of kept.keys()) if (`${address}/`.startsWith(`${path}/`)) kept.delete(address);
}

function listAt<T>(path: string): T[] {
  if (!kept.has(path)) kept.set(path, []);
  return kept.get(path) as T[];
}

/**
 * Returns the data that a list or an entry stores at an address, for areas that need it: `keptAt<Address[]>("submissions/12/…/addresses")`.
 * Undefined if there is nothing.
 */
export const keptAt = <T extends object>(address: string): T | undefined => kept.get(`v1/${address}`) as T | undefined;

/** Stores something at an address, as if it had been sent there. */
export const keepAt = (address: string, content: object): void => void kept.set(`v1/${address}`, content);

interface Settings<T, Takes> {
  /** The names under which the list and a single record are returned. Without `one`, the record is returned by itself. */
  many: string;
  one?: string;
  takes: Takes;
  /** The member that identifies a record in addresses. */
  key?: keyof T & string;
  filters?: Filter<T>[];
  /** The list, if other areas use it, too. Without it, each address has a list of its own. */
  records?: T[];
}

/** Resources for a list that users can search, read, add to, change and delete from. */
export function collection<const Takes extends Shape, T extends object = Shaped<Takes> & { id: string }>(
  address: string,
  { many, one: single, takes, key = "id" as keyof T & string, filters = [], records }: Settings<T, Takes>,
): Area {
  const wrapped = (record: T) => (single ? { [single]: record } : record);
  const listOf = (path: string) => records ?? listAt<T>(path);
  const around = (path: string) => listOf(path.replace(/\/[^/]*$/, ""));
  const at = `${address}/{${key}}`;
  const keyIn = (call: object) => (call as Record<string, string>)[key]!;
  return [
    get(address, ({ path, query }) => ({ [many]: where(listOf(path), query, ...filters) })),
    get(at, (call) => wrapped(findOrRefuse(around(call.path), keyIn(call), key))),
    post(address, takes, ({ path, body }) => {
      const record = { [key]: digits(8), ...(body as object) } as T;
      listOf(path).push(record);
      return wrapped(record);
    }),
    put(at, takes, (call) => wrapped(Object.assign(findOrRefuse(around(call.path), keyIn(call), key), call.body))),
    remove(at, (call) => {
      discard(around(call.path), keyIn(call), key);
      forget(call.path);
    }),
  ];
}

/** Resources for a single record at an address, to read, send, change and delete it. Until it's sent, `initial` is returned. */
export const entry = (address: string, name: string, takes: Shape, initial: object = {}): Resource[] => {
  const save = ({ path, body }: { path: string; body: unknown }) => {
    kept.set(path, { ...kept.get(path), ...(body as object) });
    return { [name]: kept.get(path) };
  };
  return [
    get(address, ({ path }) => ({ [name]: kept.get(path) ?? initial })),
    post(address, takes, save),
    put(address, takes, save),
    patch(address, takes, save),
    remove(address, ({ path }) => forget(path)),
  ];
};
