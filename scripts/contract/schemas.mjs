import { SymbolFlags, TypeFlags } from "typescript/sync";
import { placeOf } from "./calls.mjs";

/** @import { API, Checker, Symbol, Type } from "typescript/sync" */
/** @import { Call } from "./calls.mjs" */
/** @typedef {{ [member: string]: any }} Schema */
/** @typedef {{ name: string; required: boolean; schema: Schema }} Member */

/**
 * The key under which a schema notes the lists that its type requires. It isn't written to the document, because banks omit empty lists.
 * @type {any}
 */
const wanted = globalThis.Symbol("wanted");

/** Formats of texts, by the names of the members that contain them. @type {{ name: string; of: RegExp; schema: Schema }[]} */
const forms = [
  {
    name: "Day",
    of: /(^d|D)ate(Of[A-Z]\w+|Time)?$|^(start|end|branch)date$|[a-z](On|Since)$|^valid(From|To|Until)$|[tT]ime[sS]tamp$|^lastLoginTime$/,
    schema: {
      description: "A date, or a date and time. Without a time zone, the bank's is used.",
      examples: ["2026-03-31"],
      anyOf: [
        { type: "string", format: "date" },
        { type: "string", pattern: "^[12]\\d{3}-(0[1-9]|1[0-2])-(0[1-9]|[12]\\d|3[01])T([01]\\d|2[0-3]):[0-5]\\d" },
      ],
    },
  },
  {
    name: "CurrencyCode",
    of: /^(currency|ccy)(Code|Id|\d)?$|(Currency|Ccy)(Code)?$/,
    schema: { description: "ISO 4217 code.", type: "string", pattern: "^[A-Z]{3}$", examples: ["INR"] },
  },
];
/** An example for a number. Amounts, balances and limits are large enough to pay and borrow something at a mock server. */
const figureOf = (/** @type {string} */ name) => (/am(oun)?t|bal(ance)?$|limit|cap$|max/i.test(name) ? 1000 : 1);
const amountText = { type: "string", pattern: "^-?\\d+(\\.\\d+)?$", examples: ["1000.00"] };

/**
 * Returns functions that turn types into JSON schemas. The schemas of named types are stored in `records`, and others refer to them.
 * @param {API} api
 * @param {Checker} checker
 * @param {ReadonlyMap<string, Type>} written
 */
export function schemasIn(api, checker, written) {
  /** @type {Map<string, { name: string; schema: Schema }>} */
  const records = new Map(forms.map(({ name, schema }) => [name, { name, schema }]));
  /** Places of the members whose types allow any text. @type {Set<string>} */
  const plain = new Set();
  /** True while the types of the bank's responses are described. What only the app sends may have other formats. */
  let isTold = false;

  /** @template T @param {() => T} write @returns {T} */
  function asTold(write) {
    const before = isTold;
    isTold = true;
    const written = write();
    isTold = before;
    return written;
  }

  /** @param {Type} type @param {Call["given"]} given @returns {Schema} */
  function schemaOf(type, given) {
    const { flags } = type;
    const handed = given.get(type.id) ?? (type.isTypeParameter() ? type.getConstraint() : undefined);
    if (handed) return schemaOf(handed, given);
    if (type.isIndexedAccessType()) {
      const member = type.getIndexType();
      const whole = given.get(type.getObjectType().id);
      const own = whole && member.isStringLiteralType() && checker.getTypeOfPropertyOfType(whole, member.value);
      return own ? schemaOf(own, given) : {};
    }
    if (flags & TypeFlags.BooleanLike) return { type: "boolean" };
    if (type.isUnionType()) return anyOf(type.getTypes().flatMap((one) => (one.flags & TypeFlags.VoidLike ? [] : schemaOf(one, given))));
    if (type.isLiteralType()) return { enum: [type.value] };
    if (type.isTemplateLiteralType() && !type.texts.join("") && type.getTypes().every((one) => one.flags & TypeFlags.Number))
      return amountText;
    if (flags & TypeFlags.StringLike) return { type: "string" };
    if (flags & TypeFlags.Number) return { type: "number" };
    if (flags & TypeFlags.Null) return { type: "null" };
    if (flags & TypeFlags.NonPrimitive) return { type: "object" };
    if (type.isIntersectionType() && type.getTypes().some((one) => one.flags & TypeFlags.String)) return { type: "string" };
    if (!(flags & (TypeFlags.Object | TypeFlags.Intersection))) return {};
    if (checker.isArrayLikeType(type)) {
      const entry = type.getNumberIndexType();
      return { type: "array", ...(entry && { items: schemaOf(entry, given) }) };
    }
    const known = nameOf(type, given);
    if (!known) return recordOf(type, given);
    const sentAs = checker.getTypeOfPropertyOfType(type, "sentAs");
    if (sentAs?.isStringLiteralType()) {
      // It's sent as a text, though its type isn't one. It's stored by its plain name, because the sandbox refers to it by that, too.
      const comment = known.symbol.getDocumentationComment(checker);
      records.set(known.name, { name: known.name, schema: described(comment, { type: "string", format: `encrypted-${sentAs.value}` }) });
      return { $ref: known.name };
    }
    const key = `${known.file} ${known.name}`;
    if (!records.has(key)) {
      const record = { name: known.name, schema: {} };
      records.set(key, record); // it may refer to itself
      const comment = known.file.includes("/node_modules/") ? "" : known.symbol.getDocumentationComment(checker);
      record.schema = asTold(() => described(comment, recordOf(type, given)));
    }
    return { $ref: key };
  }

  /** @param {Type} type @param {Call["given"]} given @returns {Schema} */
  function recordOf(type, given) {
    if (/^(Blob|File)$/.test(type.getSymbol()?.name ?? "")) return { type: "string", format: "binary" };
    const members = membersOf(type, given);
    const others = type.getStringIndexType();
    const lists = isTold ? members.flatMap(({ name, required, schema }) => (required && schema.type === "array" ? name : [])) : [];
    for (const member of members) member.required &&= !lists.includes(member.name);
    return {
      ...(lists.length && { [wanted]: lists }),
      type: "object",
      ...(members.length && { properties: Object.fromEntries(members.map(({ name, schema }) => [name, schema])) }),
      ...(members.some(({ required }) => required) && { required: members.flatMap(({ name, required }) => (required ? name : [])) }),
      ...(others && { additionalProperties: schemaOf(others, given) }),
    };
  }

  /** @param {Type} type @param {Call["given"]} given @returns {Member[]} */
  function membersOf(type, given) {
    const handed = given.get(type.id);
    if (handed) return membersOf(handed, given);
    if (type.isIntersectionType() && given.size) return type.getTypes().flatMap((one) => membersOf(one, given));
    if (type.isUnionType()) return membersOfAny(type.getTypes().map((one) => membersOf(one, given)));
    const members = checker.getPropertiesOfType(type);
    const types = checker.getTypeOfSymbol(members);
    const comments = api.batch(...members.map((member) => checker.getDocumentationCommentOfSymbol.gen(member)));
    return members.flatMap((member, at) => {
      const [place] = member.declarations;
      const own = (place && written.get(placeOf(place))) ?? types[at];
      if (!own || own.flags & (TypeFlags.Undefined | TypeFlags.Never) || own.getCallSignatures().length) return [];
      // Null means the same as a missing member.
      const isEmpty = ({ flags } = own) => flags & (TypeFlags.Undefined | TypeFlags.Null);
      const mayLack = member.flags & SymbolFlags.Optional || isEmpty() || (own.isUnionType() && own.getTypes().some(isEmpty));
      const schema = formed(member.name, schemaOf(own, given));
      if (isTold && place && schema.type === "string" && !schema.examples) plain.add(placeOf(place));
      const comment = [isCode(schema) && meaningOf(own), comments[at]].filter(Boolean).join(" ");
      return { name: member.name, required: !mayLack, schema: described(comment, schema) };
    });
  }

  /** The comment on the type of a member's codes. It applies to all members of that type. @param {Type} type */
  function meaningOf(type) {
    const alias = checker.getNonNullableType(type).getAliasSymbol();
    return alias?.declarations[0]?.path.includes("/src/") ? alias.getDocumentationComment(checker) : "";
  }

  /** @param {string} name @param {Schema} schema @returns {Schema} */
  function formed(name, schema) {
    const [type, ...others] = [schema.type].flat();
    if (isTold && type === "number" && !schema.examples) return { ...schema, examples: [figureOf(name)] };
    const form = isTold && type === "string" && !schema.pattern ? forms.find(({ of }) => of.test(name)) : undefined;
    return form ? anyOf([{ $ref: form.name }, ...others.map((type) => ({ type }))]) : schema;
  }

  /** @param {string | undefined} comment @param {Schema} schema */
  function described(comment, schema) {
    return comment ? { ...schema, description: comment.replace(/\s+/g, " ").trim() } : schema;
  }

  /**
   * The name of a record's type with its type arguments: `Page<Payment>` becomes `PageOfPayment`. Undefined if one of them has no name.
   * @param {Type} type
   * @param {Call["given"]} given
   * @returns {{ name: string; file: string; symbol: Symbol } | undefined}
   */
  function nameOf(type, given) {
    const handed = given.get(type.id);
    if (handed) return nameOf(handed, given);
    const alias = type.getAliasSymbol();
    const symbol = alias ?? type.getSymbol();
    const file = symbol?.declarations[0]?.path;
    if (!symbol || !file || !/^[A-Z]/.test(symbol.name) || /^(Blob|File)$/.test(symbol.name)) return undefined;
    const about = alias ? type.getAliasTypeArguments() : type.isTypeReference() ? checker.getTypeArguments(type) : [];
    const names = about.map((one) => nameOf(one, given)?.name);
    return names.includes(undefined) ? undefined : { name: [symbol.name, ...names].join("Of"), file, symbol };
  }

  return { schemaOf, membersOf, formed, records, plain, asTold };
}

/**
 * The paths of lists that a record requires, e.g. `slabs.rates`.
 * @param {Schema | undefined} schema
 * @param {ReadonlyMap<string, { schema: Schema }>} records
 * @param {readonly unknown[]} above
 * @returns {string[]}
 */
export function listsIn(schema, records, above = []) {
  if (!schema || above.includes(schema)) return [];
  const { $ref, items, anyOf: any = [], properties = {} } = schema;
  const way = [...above, schema];
  const parts = [records.get($ref)?.schema, items, ...any];
  const deeper = Object.entries(properties).flatMap(([name, one]) => listsIn(one, records, way).map((list) => `${name}.${list}`));
  return [.../** @type {any} */ (schema[wanted] ?? []), ...deeper, ...parts.flatMap((one) => listsIn(one, records, way))];
}

/**
 * Sorts codes that mean success to the front. Mock servers return the first code, which shouldn't say that the request has failed.
 * @param {unknown} code
 */
const placeOfCode = (code) => `${/^SUCCESS/.test(`${code}`) ? " " : ""}${code}`;
const byPlace = (/** @type {unknown} */ one, /** @type {unknown} */ other) => (placeOfCode(one) < placeOfCode(other) ? -1 : 1);

/** Combines schemas into one that allows each of them, in a stable order. @param {Schema[]} schemas @returns {Schema} */
export function anyOf(schemas) {
  const [only, ...different] = distinct(schemas);
  if (only?.description && !different.length) return only; // its description still applies
  const isPlain = (/** @type {Schema} */ { type, examples, ...more }) => !!type && !Object.keys(more).length;
  const kinds = new Set(schemas.filter(isPlain).flatMap(({ type }) => type));
  const known = new Set(schemas.flatMap((one) => one.enum ?? (isPlain(one) && one.examples ? one.examples : [])));
  const codes = new Set([...known].filter((code) => !kinds.has(typeof code)));
  const others = distinct(schemas.filter((one) => !one.enum && !isPlain(one)));
  const mayBeNull = kinds.delete("null") || codes.delete(null);
  const all = [...others];
  if (codes.size) all.push({ enum: [...codes].sort(byPlace) });
  const examples = [...known].filter((code) => code && kinds.has(typeof code)).sort(byPlace);
  if (kinds.size) all.push({ type: kinds.size > 1 ? [...kinds].sort() : [...kinds][0], ...(examples.length && { examples }) });
  if (!mayBeNull) return all.length === 1 ? /** @type {Schema} */ (all[0]) : { anyOf: all };
  const [one = { type: [] }, ...more] = all;
  if (more.length || one.$ref || one.anyOf) return { anyOf: [...(one.anyOf ?? all), { type: "null" }] };
  if (one.enum) return { enum: [...one.enum, null] };
  const type = [one.type, "null"].flat();
  return { ...one, type: type.length > 1 ? type : type[0] };
}

/** @param {Schema} schema */
const isCode = ({ enum: codes, examples }) => !!(codes ?? examples);

/** The members of a value that can be any of several records. @param {Member[][]} records @returns {Member[]} */
export function membersOfAny(records) {
  const names = [...new Set(records.flat().map(({ name }) => name))].sort();
  return names.map((name) => {
    const own = records.map((members) => members.filter((one) => one.name === name));
    return { name, required: own.every(([one]) => one?.required), schema: anyOf(own.flat().map(({ schema }) => schema)) };
  });
}

/** Combines schemas into one that requires all of them. @param {Schema[]} schemas @returns {Schema | undefined} */
export function allOf(schemas) {
  /** @type {Schema[]} */
  const all = [];
  const telling = schemas.flatMap((one) => one.allOf ?? one).filter((one) => Object.keys(one).length);
  for (const one of distinct(telling.length ? telling : schemas)) {
    const both = all.map((other) => joined(other, one));
    const at = both.findIndex(Boolean);
    if (at < 0) all.push(structuredClone(one));
    else all[at] = /** @type {Schema} */ (both[at]);
  }
  return all.length > 1 ? { allOf: all } : all[0];
}

/**
 * Merges two schemas. Undefined if that isn't possible. For two separate lists or formats of a text, mock servers would only use the last
 * one.
 * @param {Schema} one
 * @param {Schema} other
 * @returns {Schema | undefined}
 */
function joined(one, other) {
  if (isWithin(one, other)) return one;
  if (isWithin(other, one)) return other;
  if (!isBare(one) || !isBare(other) || one.type !== other.type) return undefined;
  const { type, items, properties = {}, required = [], description = other.description } = one;
  if (items) return { type, items: allOf([items, other.items]), description };
  const members = { ...properties, ...other.properties };
  for (const name of Object.keys(properties)) if (other.properties[name]) members[name] = allOf([properties[name], other.properties[name]]);
  const all = [...new Set([...required, ...(other.required ?? [])])];
  return { type, properties: members, ...(all.length && { required: all }), description };
}

/** True if a schema only describes a record's members or a list's entries. @param {Schema} schema */
const isBare = ({ type, properties, required, items, description, ...more }) => !!(properties ?? items) && !Object.keys(more).length;

/**
 * True if a schema has the type that another one asks for, and that one asks for nothing else.
 * @param {Schema} one
 * @param {Schema} other
 */
function isWithin({ type, enum: codes }, { type: asked, description, ...more }) {
  const kinds = codes?.map((/** @type {unknown} */ code) => typeof code) ?? [type ?? []].flat();
  return kinds.length > 0 && !Object.keys(more).length && kinds.every((/** @type {string} */ kind) => [asked].flat().includes(kind));
}

/** @param {Schema[]} schemas */
function distinct(schemas) {
  const byText = new Map(schemas.map((one) => [JSON.stringify(one), one]));
  return [...byText].sort(([a], [b]) => (a < b ? -1 : 1)).map(([, one]) => one);
}
