import { readFileSync } from "node:fs";
import { type Directory, directoryOf } from "@sandbox/server/directory";

interface Schema {
  $ref?: string;
  type?: string | string[];
  enum?: unknown[];
  anyOf?: Schema[];
  items?: Schema;
  properties?: Record<string, Schema>;
  additionalProperties?: Schema;
}

interface Operation {
  parameters?: { name: string; in: string; schema: Schema }[];
  requestBody?: { content: Record<string, { schema: Schema }> };
}

const file = "docs/bank-server.json";
/** Calls of the app's own to the bank, beside the signing in and parcels of several of them. */
const isOwn = /^\/pern\/(?!j_security_check$|(\w+\/)?v1\/batch$)/;

/** All test files of a worker share what is written of the app's calls. */
const worker = globalThis as { contract?: { operations: Map<string, Operation>; directory: Directory; schemas: Record<string, Schema> } };

function contract() {
  if (worker.contract) return worker.contract;
  const { paths, components } = JSON.parse(readFileSync(file, "utf8"));
  const operations = new Map<string, Operation>();
  for (const [path, own] of Object.entries<Record<string, Operation>>(paths))
    for (const [method, operation] of Object.entries(own)) operations.set(`${method.toUpperCase()} ${path.slice(1)}`, operation);
  const resources = [...operations.keys()].map((call) => {
    const [method = "", address = ""] = call.split(" ");
    return { method, address, run: () => undefined };
  });
  worker.contract = { operations, directory: directoryOf(resources), schemas: components.schemas };
  return worker.contract;
}

let isFree = false;

/** For tests of the service layer itself: no page makes their calls, so banks needn't know them. */
export const askAnything = (): void => {
  isFree = true;
};

/** What a page says to the bank beyond what is written down for banks. What can be deleted may be asked for: it tells whether it's gone. */
export function unwrittenIn(address: string, { method = "GET", body }: RequestInit = {}): string[] {
  if (isFree || !isOwn.test(address) || (method === "GET" && !unwrittenIn(address, { method: "DELETE" }).length)) return [];
  const { pathname, searchParams } = new URL(address, "http://localhost");
  const { directory, operations } = contract();
  const [place] = directory
    .at(decodeURI(pathname).replace("/pern/", ""), new URLSearchParams())
    .filter(({ resource }) => resource.method === method);
  const operation = place && operations.get(`${method} ${place.resource.address}`);
  if (!operation) return [`${file} lacks ${method} ${pathname}: npm run contract`];
  const known = Object.fromEntries(operation.parameters?.flatMap((one) => (one.in === "query" ? [[one.name, one.schema]] : [])) ?? []);
  const asked = unknownIn([{ properties: known }], Object.fromEntries(searchParams));
  const { schema = { properties: {} } } = operation.requestBody?.content["application/json"] ?? {};
  const sent = typeof body === "string" && body.startsWith("{") ? unknownIn([schema], JSON.parse(body)) : [];
  return [...asked, ...sent].map((name) => `${file} lacks "${name}" of ${method} ${pathname}: npm run contract`);
}

/** The members that none of the schemas has. Records are sent back with what the bank has told, so any of them may have it. */
function unknownIn(schemas: Schema[], value: unknown): string[] {
  const kinds = schemas.flatMap(kindsOf);
  const isAny = kinds.some(({ type = "object", enum: codes, properties }) => type.includes("object") && !codes && !properties);
  if (typeof value !== "object" || !value || isAny) return [];
  const entries = kinds.flatMap(({ items }) => items ?? []);
  if (Array.isArray(value)) return value.flatMap((one) => unknownIn(entries, one));
  return Object.entries(value).flatMap(([name, one]) => {
    const own = kinds.flatMap(({ properties, additionalProperties }) => properties?.[name] ?? additionalProperties ?? []);
    if (typeof one === "string" && own.length && !mayBe(own, one)) return `${name}=${one}`;
    return own.length ? unknownIn(own, one) : name;
  });
}

/** Where a member has codes, the text has to be one of them. In a query, numbers are texts, too. */
const mayBe = (schemas: Schema[], text: string): boolean =>
  schemas.flatMap(kindsOf).some(({ enum: codes }) => !codes || codes.some((code) => `${code}` === text));

const kindsOf = (schema: Schema): Schema[] =>
  schema.$ref ? kindsOf(contract().schemas[schema.$ref.split("/").at(-1)!]!) : (schema.anyOf?.flatMap(kindsOf) ?? [schema]);
