import { isDeepStrictEqual } from "node:util";
import { schemaOfShape } from "./sandbox.mjs";
import { allOf, anyOf, membersOfAny } from "./schemas.mjs";

/** @import { Resource } from "../../sandbox/server/resource.ts" */
/** @import { Member, Schema } from "./schemas.mjs" */

/**
 * What one request says about its address. `answer` is the part of the response that it reads.
 * @typedef {{
 *   address: string; method: string; comment: string; places: Member[]; query: Member[]; headers: Member[]; body?: Schema; form?: Schema;
 *   contentType?: string; answer?: Schema; isFile: boolean; isOnlyOne: boolean; mayLack: boolean;
 * }} Told
 */

/** @typedef {ReadonlyMap<string, { name: string; schema: Schema }>} Records */

/**
 * Placeholders that follow the address of a list, but don't stand for one of its entries: a user, a type, an address or a reference number
 * that users have, or an ID that comes from another bank or a payment gateway.
 */
const notListed = /^(userId|type|vpaId|referenceNo|consentId|transactionReferenceNo)$/;

/** @param {string} address */
const nameless = (address) => address.replace(/\{\w*\}/g, "{}");

/**
 * Turns the requests into an OpenAPI document. The sandbox's resources provide the area, the callers and the transaction of each address.
 * `records` contains the schemas that others refer to. Those in `kept` are included even if no request uses them.
 * @param {readonly Told[]} told
 * @param {readonly Resource[]} resources
 * @param {Records} records
 * @param {string[]} kept
 */
export function documentOf(told, resources, records, kept) {
  /** The names that requests use for the placeholders of addresses, by their position. @type {Map<string, string[]>} */
  const names = new Map();
  for (const { address } of told)
    for (const { 1: name = "", index } of address.matchAll(/\{(\w+)\}/g)) {
      const begun = nameless(address.slice(0, index));
      for (const place of [`${begun} of ${nameless(address)}`, begun]) names.set(place, [...(names.get(place) ?? []), name]);
    }
  const named = (/** @type {string} */ address) =>
    address.split("{}").reduce((begun, rest) => {
      const place = nameless(begun);
      const [name = "id"] = [`${place} of ${address}`, place].flatMap((one) => mostUsual(names.get(one) ?? []));
      return `${begun}{${begun.includes(`{${name}}`) ? `${name}2` : name}}${rest}`;
    });

  /** @type {Map<string, Told[]>} */
  const calls = new Map();
  for (const one of told) {
    const key = `${named(nameless(one.address))} ${one.method}`;
    calls.set(key, [...(calls.get(key) ?? []), one]);
  }
  const answering = told.filter(({ answer, method }) => answer && /get|post/.test(method));
  const answered = answering.map((call) => ({ call, place: nameless(call.address), names: allNamesIn(call.answer, records) }));
  /**
   * Says where the value of a placeholder comes from: from a response of an address above it with a member of this name, or from the list
   * above it. Undefined if neither exists.
   */
  const toldBefore = (/** @type {string} */ list, /** @type {string} */ name) => {
    for (let above = list; /\/v\d\/./.test(above); above = above.replace(/\/[^/]*$/, "")) {
      const found = answered.find(({ place, names }) => place === nameless(above) && names.has(name));
      if (found) return `The \`${name}\` from the response to \`${found.call.method.toUpperCase()} ${above}\`.`;
    }
    const listing = notListed.test(name) ? [] : answered.filter(({ call, place }) => call.method === "get" && place === nameless(list));
    if (!listing.length) return undefined;
    const keys = new Set(listing.flatMap(({ call }) => keysOfEntries(call.answer, records)));
    const [key = "One of those"] = keys.size > 1 ? [] : keys;
    return `${key} in the response to \`GET ${list}\`.`;
  };

  /** @type {Record<string, Record<string, object>>} */
  const paths = {};
  for (const [key, all] of [...calls].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const [path = "", method = ""] = key.split(" ");
    const places = [...path.matchAll(/\{(\w+)\}/g)].map(([, name = ""], at) => {
      const codes = anyOf(all.flatMap(({ address, places }) => schemaOfPlace(address, at, places)));
      const isCode = codes.enum ?? codes.examples;
      const source = isCode ? undefined : toldBefore(path.slice(0, path.indexOf(`/{${name}}`)), name);
      return { name, in: "path", required: true, ...(source && { description: source }), schema: isCode ? codes : { type: "string" } };
    });
    paths[path] ??= places.length ? { parameters: places } : {};
    paths[path][method] = operationOf(path, method, all, resourcesAt(resources, path, method), records);
  }
  return settled(paths, records, kept);
}

/**
 * The names other than `id`, the most frequent first. Among equally frequent names, the longest comes first.
 * @param {string[]} names
 */
function mostUsual(names) {
  const times = (/** @type {string} */ name) => names.filter((one) => one === name).length;
  return names.filter((name) => name !== "id").sort((a, b) => times(b) - times(a) || b.length - a.length || (a < b ? -1 : 1));
}

/** @param {string} address @param {number} at @param {Member[]} places */
function schemaOfPlace(address, at, places) {
  const name = [...address.matchAll(/\{(\w*)\}/g)][at]?.[1];
  return places.find((one) => one.name === name)?.schema ?? { type: "string" };
}

/**
 * Describes an address by all requests that are sent to it. If their types don't describe the body, the sandbox's resources do.
 * @param {string} path
 * @param {string} method
 * @param {Told[]} all
 * @param {Resource[]} resources
 * @param {Records} records
 */
function operationOf(path, method, all, resources, records) {
  const [{ room = "", callers, task } = {}] = /** @type {Partial<Resource>[]} */ (resources);
  const taken = resources.flatMap(({ takes }) => (takes ? schemaOfShape(takes) : []));
  const parameters = [...parametersOf("query", all), ...parametersOf("header", all)];
  const bodies = all.flatMap(({ body }) => (body && isVague(body) && resources.length ? taken : (body ?? [])));
  const forms = all.flatMap(({ form }) => form ?? []);
  const content = {
    ...(bodies.length && { [all.find(({ contentType }) => contentType)?.contentType ?? "application/json"]: { schema: anyOf(bodies) } }),
    ...(forms.length && { "multipart/form-data": { schema: anyOf(forms) } }),
  };
  const isNamed = all.some(({ answer }) => answer && answer.type !== "array");
  const schema = answerOf(
    all.filter(({ answer }) => answer && !(isNamed && answer.type === "array")),
    records,
  );
  return {
    operationId: method + path.replace(/\W+(\w)/g, (_, letter) => letter.toUpperCase()).replace(/\W/g, ""),
    tags: [room],
    ...(task && { summary: task.name }),
    // A comment on only some of the requests may not apply to the others.
    ...(all.every(({ comment }) => comment) && { description: [...new Set(all.map(({ comment }) => comment))].join(" ") }),
    ...(callers && { security: callers === "anyone" ? [] : [{ session: callers === "visitor" ? ["VISITOR"] : callers }] }),
    ...(task && { "x-task": task.code }),
    ...(parameters.length && { parameters }),
    ...(Object.keys(content).length && { requestBody: { content } }),
    responses: {
      "2XX": schema
        ? {
            description: all.some(({ isOnlyOne }) => isOnlyOne)
              ? "The data that the app reads. It can have any name, or be the response itself."
              : "The data that the app reads.",
            content: { "application/json": { schema } },
          }
        : { $ref: `#/components/responses/${all.some(({ isFile }) => isFile) ? "File" : "Done"}` },
      ...(all.every(({ mayLack }) => mayLack) && { 404: { $ref: "#/components/responses/Lacking" } }),
    },
  };
}

/**
 * Combines what several requests read of a response: it has to contain all of it. It can only be one of several alternatives if requests
 * read different members and ask for them by codes of their own.
 * @param {Told[]} all
 * @param {Records} records
 * @returns {Schema | undefined}
 */
function answerOf(all, records) {
  /** @type {Map<string, Told[]>} */
  const answers = new Map();
  for (const call of all) {
    const names = namesIn(call.answer, records);
    const others = all.filter((one) => !names.length || !namesIn(one.answer, records).some((name) => names.includes(name)));
    const isOwn = (/** @type {Member} */ asked) => others.every(({ query }) => !query.some((one) => isDeepStrictEqual(one, asked)));
    const codes = call.query.filter((one) => one.required && (one.schema.enum || one.schema.type === "boolean") && isOwn(one));
    const asked = others.length ? codes.map(({ name, schema }) => (schema.enum ? `${name}=${schema.enum}` : name)).join(", ") : "";
    answers.set(asked, [...(answers.get(asked) ?? []), call]);
  }
  const schemas = [...answers]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .flatMap(([asked, calls]) => {
      const schema = allOf(calls.flatMap(({ answer }) => answer ?? []));
      return schema ? { ...schema, ...(asked && answers.size > 1 && { description: `If the request has ${asked}.` }) } : [];
    });
  return schemas.length > 1 ? { anyOf: schemas } : schemas[0];
}

/**
 * The names of a record's members. If it can be one of several records, those of all of them.
 * @param {Schema | undefined} schema
 * @param {Records} records
 * @returns {string[]}
 */
function namesIn({ $ref, anyOf: any = [], properties = {} } = {}, records) {
  const parts = [...any, records.get($ref)?.schema];
  return [...Object.keys(properties), ...parts.flatMap((one) => (one ? namesIn(one, records) : []))];
}

/**
 * All names in a response, at any depth.
 * @param {Schema | undefined} schema
 * @param {Records} records
 * @param {Set<string>} names
 * @param {Set<Schema>} seen
 */
function allNamesIn(schema, records, names = new Set(), seen = new Set()) {
  if (!schema || seen.has(schema)) return names;
  seen.add(schema);
  const { $ref, items, anyOf: any = [], properties = {} } = schema;
  for (const name of Object.keys(properties)) names.add(name);
  for (const part of [records.get($ref)?.schema, items, ...any, ...Object.values(properties)]) allNamesIn(part, records, names, seen);
  return names;
}

/** The members that identify the entries of a list. */
const keys = ["id", "creditCard", "messageId", "bgId", "workFlowId", "workflowId", "enterpriseRoleId"];

/**
 * Says which member identifies the entries of the lists in a response. Empty if the app reads none of them.
 * @param {Schema | undefined} schema
 * @param {Records} records
 * @returns {string[]}
 */
function keysOfEntries({ $ref, type, items, anyOf: any = [], properties = {} } = {}, records) {
  if ($ref) return keysOfEntries(records.get($ref)?.schema, records);
  if (type !== "array")
    return [...any, ...Object.values(properties).filter((one) => one.type === "array")].flatMap((one) => keysOfEntries(one, records));
  const members = (items?.$ref ? records.get(items.$ref)?.schema : items)?.properties ?? {};
  const key = keys.find((name) => members[name]);
  if (!key) return [];
  return [namesIn(members[key], records).includes("value") ? `The \`value\` of the \`${key}\` of an entry` : `The \`${key}\` of an entry`];
}

/** @param {"query" | "header"} place @param {Told[]} all */
function parametersOf(place, all) {
  const asked = membersOfAny(all.map((one) => (place === "query" ? one.query : one.headers)));
  return asked.map(({ name, required, schema }) => {
    const own = place === "query" ? listed(schema) : schema;
    // A text can also be sent empty, which counts as missing. An empty list isn't in the address at all.
    const mayLack = own.type === "string" || own.type === "array" || own.enum?.includes("");
    return { name, in: place, ...(required && !mayLack && { required }), schema: own };
  });
}

/**
 * A parameter that can be sent once or several times is a list. With a single entry, it looks like a plain value.
 * @param {Schema} schema
 * @returns {Schema}
 */
function listed(schema) {
  /** @type {Schema[]} */
  const kinds = schema.anyOf ?? [schema];
  if (!kinds.some((one) => one.type === "array")) return schema;
  return { type: "array", items: anyOf(kinds.flatMap((one) => (one.type === "array" ? (one.items ?? []) : one))) };
}

/** True if a schema doesn't describe a record's members. @param {Schema} schema */
const isVague = ({ type = "object", properties, $ref, anyOf: any, enum: codes }) =>
  type === "object" && !(properties || $ref || any || codes);

/**
 * The sandbox's resources at an address: those that have the most names in common with it. The one with the shortest query comes first.
 * @param {readonly Resource[]} resources
 * @param {string} path
 * @param {string} method
 */
function resourcesAt(resources, path, method) {
  const names = path.replace(/^\/|;.*|\/$/g, "").split("/");
  const places = [names, names.slice(1)]; // the address may begin with `ext/`, even if the resource's own doesn't
  const found = resources.flatMap((resource) => {
    const [own = "", asked = ""] = resource.address.split("?");
    if (resource.method !== method.toUpperCase()) return [];
    const ownNames = own.split("/");
    const isMeant = places.some((names) => names.length === ownNames.length && names.every((name, at) => alike(name, ownNames[at])));
    return isMeant ? { resource, rank: ownNames.filter((name) => names.includes(name)).length, asked } : [];
  });
  const most = Math.max(...found.map(({ rank }) => rank));
  const best = found.filter(({ rank }) => rank === most).sort((a, b) => a.asked.length - b.asked.length);
  return best.map(({ resource }) => resource);
}

/** @param {string} name @param {string | undefined} other */
const alike = (name, other = "") => name === other || `${name}${other}`.includes("{");

/**
 * Moves schemas that are used only once to the place where they are used. All others get a name of their own.
 * @param {object} paths
 * @param {Records} records
 * @param {string[]} kept
 */
function settled(paths, records, kept) {
  /** @type {Map<string, number>} */
  const uses = new Map();
  const count = (/** @type {unknown} */ part) =>
    JSON.stringify(part, (name, value) => {
      const record = name === "$ref" && records.get(value);
      if (!record) return value;
      uses.set(value, (uses.get(value) ?? 0) + 1);
      if (uses.get(value) === 1) count(record.schema);
      return value;
    });
  count(paths);
  for (const $ref of kept) count([{ $ref }, { $ref }]);
  /** @type {Map<string, string>} */
  const shared = new Map();
  for (const [key, { name }] of [...records].sort(([a], [b]) => (a < b ? -1 : 1)))
    if ((uses.get(key) ?? 0) > 1) {
      const taken = new Set(shared.values());
      let own = name;
      for (let at = 2; taken.has(own); at++) own = name + at;
      shared.set(key, own);
    }
  /** @param {any} part @returns {any} */
  const settle = (part) => {
    if (Array.isArray(part)) return part.map(settle);
    if (typeof part !== "object" || !part) return part;
    const { $ref, ...more } = part;
    if (part.allOf) return allOf(part.allOf.map(settle));
    const name = shared.get($ref);
    if (name) return { $ref: `#/components/schemas/${name}`, ...more };
    const record = records.get($ref);
    if (record) return { ...settle(record.schema), ...more };
    return Object.fromEntries(Object.entries(part).map(([key, value]) => [key, settle(value)]));
  };
  const schemas = [...shared].map(([key, name]) => [name, settle(records.get(key)?.schema)]);
  return { paths: settle(paths), schemas: Object.fromEntries(schemas.sort(([a], [b]) => (a < b ? -1 : 1))) };
}
