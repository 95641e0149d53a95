import { readFileSync } from "node:fs";
import { type Directory, directoryOf } from "@sandbox/server/directory";

interface Schema {
  $ref?: string;
  type?: string | string[];
  format?: string;
  enum?: unknown[];
  examples?: unknown[];
  anyOf?: Schema[];
  allOf?: Schema[];
  required?: string[];
  items?: Schema;
  properties?: Record<string, Schema>;
  additionalProperties?: Schema;
}

interface Operation {
  parameters?: { name: string; in: string; required?: boolean; schema: Schema }[];
  requestBody?: { content: Record<string, { schema: Schema }> };
  responses?: { "2XX": { content?: Record<string, { schema: Schema }> } };
}

const file = "docs/bank-server.json";
const guide = "docs/bank-server.md";
/** Matches the app's requests to the bank, except logins and batches. */
const isOwn = /^\/pern\/(?!j_security_check$|(\w+\/)?v1\/batch$)/;

/** The documented calls, which all test files of a worker share. */
const worker = globalThis as { contract?: Contract };

interface Contract {
  operations: Map<string, Operation>;
  directory: Directory;
  schemas: Record<string, Schema>;
  /** Headers that any call may have. */
  headers: Set<string>;
}

function contract(): Contract {
  if (worker.contract) return worker.contract;
  const { paths, components } = JSON.parse(readFileSync(file, "utf8"));
  const operations = new Map<string, Operation>();
  for (const [path, own] of Object.entries<Record<string, Operation>>(paths))
    for (const [method, operation] of Object.entries(own)) operations.set(`${method.toUpperCase()} ${path.slice(1)}`, operation);
  const resources = [...operations.keys()].map((call) => {
    const [method = "", address = ""] = call.split(" ");
    return { method, address, run: () => undefined };
  });
  // Leaves out the guide's table rows about single addresses: their headers are in `docs/bank-server.json`.
  const forAll = readFileSync(guide, "utf8").replace(/^\| `.*/gm, "");
  const headers = [...forAll.matchAll(/header `([\w-]+)`/g)].map(([, name = ""]) => name.toLowerCase());
  worker.contract = { operations, directory: directoryOf(resources), schemas: components.schemas, headers: new Set(headers) };
  return worker.contract;
}

let isFree = false;

/** Allows calls that aren't documented for banks. For tests of the service layer itself, whose calls no page makes. */
export const askAnything = (): void => {
  isFree = true;
};

/** Headers that every browser sends. */
const usual = ["accept", "content-type"];

/**
 * Returns what a request contains although it isn't documented for banks. An address that can be deleted may also be read, to find out
 * whether it's gone.
 */
export function unwrittenIn(address: string, { method = "GET", body, headers }: RequestInit = {}): string[] {
  if (isFree) return [];
  if (address.endsWith("/v1/batch")) return partsOf(`${body}`).flatMap((part) => unwrittenInPart(address, part));
  if (!isOwn.test(address) || (method === "GET" && !unwrittenIn(address, { method: "DELETE" }).length)) return [];
  const { pathname, searchParams } = new URL(address, "http://localhost");
  const operation = operationAt(pathname, method);
  if (!operation) return [`${file} lacks ${method} ${pathname}: npm run contract`];
  const queries = Object.fromEntries(operation.parameters?.flatMap((one) => (one.in === "query" ? [[one.name, one.schema]] : [])) ?? []);
  const asked = unknownIn([{ properties: queries }], Object.fromEntries(searchParams));
  const { schema = { properties: {} } } = operation.requestBody?.content["application/json"] ?? {};
  const sent = typeof body === "string" && body.startsWith("{") ? unknownIn([schema], JSON.parse(body)) : [];
  const named = new Set(operation.parameters?.map(({ name }) => name.toLowerCase()));
  const given = [...new Headers(headers).keys()].map((name) => name.toLowerCase());
  const unnamed = given.filter((name) => !usual.includes(name) && !named.has(name) && !contract().headers.has(name));
  if (unnamed.length) return unnamed.map((name) => `${guide} lacks the header "${name}" of ${method} ${pathname}`);
  const missing = operation.parameters?.find((one) => one.in === "query" && one.required && !searchParams.has(one.name));
  if (missing) return [`${file} requires "${missing.name}" of ${method} ${pathname}, which isn't always asked for: npm run contract`];
  return [...asked, ...sent].map((name) => `${file} lacks "${name}" of ${method} ${pathname}: npm run contract`);
}

/** Returns the requests in a batch, each with its own headers. */
const partsOf = (batch: string): [address: string, call: RequestInit][] =>
  [...batch.matchAll(/\r\n((?:[\w-]+: .*\r\n)*)\r\n([A-Z]+) (\S+) HTTP\/1\.1(?:\r\n\r\n(.*))?/g)].map(
    ([, head = "", method, address = "", body]) => [
      address,
      { method, body, headers: [...head.matchAll(/^([\w-]+): (.*)$/gm)].map(([, name = "", value = ""]) => [name, value.trim()]) },
    ],
  );

/**
 * Returns what a request in a batch contains although it isn't documented for banks. Its address has no version: it's that of the batch or,
 * for services without a batch of their own, that of the extended services.
 */
function unwrittenInPart(batch: string, [address, call]: [string, RequestInit]): string[] {
  const places = [batch.replace("/batch", ""), "/pern/ext/v1"].map((root) => unwrittenIn(root + address, call));
  return places.find((faults) => !faults.length) ?? places[0]!;
}

/** Returns a call as it is documented, e.g. `PUT v1/billers/{billerId}`. Undefined if it isn't. */
export function writtenCall(pathname: string, method: string): string | undefined {
  const places = contract().directory.at(decodeURI(pathname).replace("/pern/", ""), new URLSearchParams());
  const place = places.find(({ resource }) => resource.method === method);
  return place && `${method} ${place.resource.address}`;
}

/** Changes that have to say on which version of the record they are based. */
export const byVersion = [
  "PUT cz/v1/accessPointDetails",
  "PUT v1/purposes/linkages",
  "PUT v1/systemConfiguration",
  "PUT v1/systemConfiguration/{entity}/properties",
];

/** True if a request makes such a change without saying on which version it is based. */
export const isUnguarded = (address: string, { method = "GET", headers }: RequestInit = {}): boolean =>
  method === "PUT" &&
  byVersion.includes(writtenCall(new URL(address, "http://localhost").pathname, method) ?? "") &&
  !new Headers(headers).has("If-Match");

/** Returns all documented calls that change a record, e.g. `PUT v1/billers/{billerId}`. */
export const writtenChanges = (): string[] => [...contract().operations.keys()].filter((call) => /^(PUT|PATCH) /.test(call));

/** Returns each documented write with a sample response, made up from its schema. */
export const answersToChanges = (): [call: string, answer: object][] =>
  [...contract().operations].flatMap(([call, { responses }]) => {
    const { schema } = responses?.["2XX"].content?.["application/json"] ?? {};
    return schema && !/^(GET|parameters) /i.test(call) ? [[call, madeUp(schema) as object]] : [];
  });

function madeUp(schema: Schema): unknown {
  const kinds = kindsOf(schema);
  const [{ type, items, properties, enum: codes = [], examples = codes } = {}] = kinds;
  if (examples.length) return examples[0];
  if (items) return [madeUp(items)];
  if (!properties) return type === "object" ? {} : "string";
  return Object.fromEntries(kinds.flatMap((kind) => Object.entries(kind.properties ?? {})).map(([name, one]) => [name, madeUp(one)]));
}

const operationAt = (pathname: string, method: string): Operation | undefined =>
  contract().operations.get(writtenCall(pathname, method) ?? "");

/**
 * Optional members that a bank must return if a user has them. Without the segment, the user would be taken for another kind, unless the
 * bank names the home page.
 */
const telling = ["segment", "partyId"];

/**
 * Reduces a response to what a bank must return: required members, and lists. Without `hasEntries`, lists within the entries of lists are
 * left out, too.
 */
export function requiredOf(address: string, answer: unknown, hasEntries: boolean): unknown {
  const { pathname } = new URL(address, "http://localhost");
  const { schema } = operationAt(pathname, "GET")?.responses?.["2XX"].content?.["application/json"] ?? {};
  return schema ? requiredIn([schema], answer, hasEntries ? "always" : "first") : answer;
}

function requiredIn(schemas: Schema[], value: unknown, lists: "always" | "first" | "none"): unknown {
  const kinds = schemas.flatMap(kindsOf);
  if (typeof value !== "object" || !value || !kinds.some(({ properties, items }) => properties ?? items)) return value;
  const entries = kinds.flatMap(({ items }) => items ?? []);
  if (Array.isArray(value)) return value.map((one) => requiredIn(entries, one, lists === "first" ? "none" : lists));
  const left = Object.entries(value).flatMap(([name, one]) => {
    const own = kinds.flatMap(({ properties }) => properties?.[name] ?? []);
    const isRequired = telling.includes(name) || kinds.some(({ required }) => required?.includes(name));
    const isNeeded = Array.isArray(one) ? own.length && lists !== "none" : isRequired;
    return isNeeded || kinds.some(({ additionalProperties }) => additionalProperties) ? [[name, requiredIn(own, one, lists)]] : [];
  });
  return Object.fromEntries(left);
}

/**
 * Returns the members that none of the schemas has, or whose value none allows. Records are sent back with what the bank has returned, so
 * it's enough if one schema allows it.
 */
function unknownIn(schemas: Schema[], value: unknown): string[] {
  const kinds = schemas.flatMap(kindsOf);
  const isAny = kinds.some(({ type = "object", enum: codes, properties }) => type.includes("object") && !codes && !properties);
  if (typeof value !== "object" || !value || isAny) return [];
  const entries = kinds.flatMap(({ items }) => items ?? []);
  if (Array.isArray(value)) return value.flatMap((one) => unknownIn(entries, one));
  return Object.entries(value).flatMap(([name, one]) => {
    const own = kinds.flatMap(({ properties, additionalProperties }) => properties?.[name] ?? additionalProperties ?? []);
    const form = typeof one === "string" && own.length ? formOf(one) : undefined;
    if (form) return own.flatMap(kindsOf).some(({ format }) => format === form) ? [] : `${name}, ${form}`;
    if (typeof one === "string" && own.length && !mayBe(own, one)) return `${name}=${one}`;
    if (one === null && own.length && !mayBeNull(own)) return `${name}=null`;
    return own.length ? unknownIn(own, one) : name;
  });
}

/** Returns how a value is encrypted. Undefined if it doesn't look encrypted, i.e. like 2,048 bits in Base64. */
function formOf(text: string): string | undefined {
  if (/^[\w+/]{342}==$/.test(text)) return "encrypted-bare";
  return /^(\w|%2[BF]){342}%3D%3D$/.test(text) ? "encrypted-escaped" : undefined;
}

/** True if one of the schemas allows the text. If a member has codes, it has to be one of them. In a query, numbers are texts, too. */
const mayBe = (schemas: Schema[], text: string): boolean =>
  schemas.flatMap(kindsOf).some(({ enum: codes }) => !codes || codes.some((code) => `${code}` === text));

/** True if one of the schemas allows null, which is sent for what wasn't entered. */
const mayBeNull = (schemas: Schema[]): boolean =>
  schemas.flatMap(kindsOf).some(({ type, enum: codes }) => (type ? type.includes("null") : !codes || codes.includes(null)));

const kindsOf = (schema: Schema): Schema[] =>
  schema.$ref
    ? kindsOf(contract().schemas[schema.$ref.split("/").at(-1)!]!)
    : ((schema.anyOf ?? schema.allOf)?.flatMap(kindsOf) ?? [schema]);
