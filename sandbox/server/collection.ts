import { digits } from "./digits";
import { discard, type Filter, findOrRefuse, where } from "./records";
import { type Area, get, patch, post, put, type Resource, remove } from "./resource";
import type { Shape, Shaped } from "./shape";
import { stored } from "./state";

/** What is kept at an address itself, such as the employments of one applicant. */
const kept = stored(() => new Map<string, object>());

/** Drops what is kept at an address and below it, when what it stands for is gone. */
export function forget(path: string): void {
  for (const address of kept.keys()) if (`${address}/`.startsWith(`${path}/`)) kept.delete(address);
}

function listAt<T>(path: string): T[] {
  if (!kept.has(path)) kept.set(path, []);
  return kept.get(path) as T[];
}

/** What a list or an entry keeps at an address, for areas that reckon with it: `keptAt<Address[]>("submissions/12/…/addresses")`. */
export const keptAt = <T extends object>(address: string): T | undefined => kept.get(`v1/${address}`) as T | undefined;

/** Puts something at an address before anybody has sent it there. */
export const keepAt = (address: string, content: object): void => void kept.set(`v1/${address}`, content);

interface Settings<T, Takes> {
  /** The names under which the list and a single record are answered. Without `one` the record stands by itself. */
  many: string;
  one?: string;
  takes: Takes;
  /** The field by which addresses name a record. */
  key?: keyof T & string;
  filters?: Filter<T>[];
  /** Where other areas use them too. Without it, each address has a list of its own. */
  records?: T[];
}

/** A list that users search, add to, change and delete from: all five resources of it. */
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

/** A record that stands at its address once it was sent there: to read, to change and to delete. */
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
