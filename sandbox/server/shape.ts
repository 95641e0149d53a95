import type { Amount, Identifier } from "@/base-models/values";
import { decrypted } from "./encryption";
import { Refusal } from "./refusal";

interface Kinds {
  text: string;
  number: number;
  flag: boolean;
  /** An ISO date, with or without a time. */
  date: string;
  /** A key of the bank, with the masked text to show for it. */
  id: Identifier;
  amount: Amount;
  /** A password, PIN or code that arrives encrypted. `secret` is percent-encoded, `bareSecret` isn't. */
  secret: string;
  bareSecret: string;
  file: File;
  /** A record of any content. */
  record: Record<string, unknown>;
  any: unknown;
}

interface Reader<T> {
  read(value: unknown, at: string, faults: string[]): T;
  /** The shape of each entry, if it reads a list. */
  entry?: Shape;
  /** The codes or fields that it accepts, if it's limited to some. */
  codes?: readonly string[];
  fields?: Fields;
  /** The records that it accepts, if there are several kinds. */
  either?: readonly Fields[];
}

/**
 * The kind of value that a field accepts: a kind by name, a reader made by `oneOf`, `listOf` or `recordOf`, or a record of further fields.
 */
export type Shape = keyof Kinds | Reader<unknown> | Fields;
/** Fields by name. If a name ends with `?`, the field can be missing or null, and a text can also be empty. */
export interface Fields {
  readonly [name: string]: Shape;
}

export type Shaped<S> = S extends keyof Kinds
  ? Kinds[S]
  : S extends Reader<infer T>
    ? T
    : { [Name in keyof S as Name extends `${string}?` ? never : Name]: Shaped<S[Name]> } & {
        [Name in keyof S as Name extends `${infer Bare}?` ? Bare : never]?: Shaped<S[Name]>;
      };

export const oneOf = <const Code extends string>(...codes: Code[]): Reader<Code> => ({
  codes,
  read(value, at, faults) {
    if (!codes.includes(value as Code)) faults.push(`${at} must be one of ${codes.join(", ")}`);
    return value as Code;
  },
});

export const listOf = <const S extends Shape>(shape: S): Reader<Shaped<S>[]> => ({
  entry: shape,
  read(value, at, faults) {
    if (Array.isArray(value)) return value.map((entry, index) => read(shape, entry, `${at}[${index}]`, faults) as Shaped<S>);
    faults.push(`${at} must be a list`);
    return [];
  },
});

/** A field for which some requests send an empty string if there is no value, whatever its kind. */
export const orEmptyText = <const Kind extends keyof Kinds>(kind: Kind): Reader<Kinds[Kind]> => ({
  read: (value, at, faults) => read(kind, value, at, faults) as Kinds[Kind],
});

/** A large record that already has a type. Only the fields named here are required. Others are accepted as they are. */
export const recordOf = <T extends object>(...required: (keyof T & string)[]): Reader<T> => ({
  read(value, at, faults) {
    if (!isRecord(value)) faults.push(`${at} must be a record`);
    else for (const name of required) if (isEmpty(value[name])) faults.push(`${join(at, name)} is missing`);
    return value as T;
  },
});

/** One of several records. Only its resource knows which one it has to be, and reads it accordingly. */
export const eitherOf = (...either: Fields[]): Reader<Record<string, unknown>> => ({
  either,
  read: (value, at, faults) => read("record", value, at, faults) as Record<string, unknown>,
});

/** A record whose fields all have to be sent, even empty ones. */
export const wholeRecord = <const F extends Fields>(fields: F): Reader<Shaped<F>> => ({
  fields,
  read(value, at, faults) {
    if (isRecord(value))
      for (const name of Object.keys(fields).map((field) => field.replace(/\?$/, "")))
        if (!(name in value)) faults.push(`${join(at, name)} is left out`);
    return readFields(fields, value, at, faults) as Shaped<F>;
  },
});

const kinds: { [Kind in keyof Kinds]: [test: (value: unknown) => boolean, words: string] } = {
  text: [(value) => typeof value === "string", "a text"],
  number: [(value) => !isEmpty(value) && Number.isFinite(Number(value)), "a number"],
  flag: [(value) => typeof value === "boolean", "true or false"],
  date: [(value) => typeof value === "string" && /^\d{4}-\d\d-\d\d/.test(value) && !Number.isNaN(Date.parse(value)), "an ISO date"],
  id: [(value) => isRecord(value) && typeof value.value === "string", "an identifier with a value"],
  amount: [(value) => isRecord(value) && Number.isFinite(Number(value.amount ?? "no")) && !!value.currency, "an amount with its currency"],
  secret: [(value) => typeof value === "string", "an encrypted text"],
  bareSecret: [(value) => typeof value === "string", "an encrypted text"],
  file: [(value) => isRecord(value) && "arrayBuffer" in value, "a file"],
  record: [(value) => isRecord(value), "a record"],
  any: [() => true, ""],
};

/** Kinds that accept an empty string. */
const texts = new Set<keyof Kinds>(["text", "secret", "bareSecret", "any"]);

/**
 * Checks a body against its shape and returns it. Empty optional fields are dropped, and secrets are decrypted. One refusal names all
 * faults.
 * Set `whole` if the body replaces a record: missing fields are then undefined, so that none of the previous record remain.
 */
export function shaped<S extends Shape>(shape: S, value: unknown, whole = false): Shaped<S> {
  const faults: string[] = [];
  const arrived = read(shape, value, "", faults);
  const body = whole && isRecord(arrived) ? { ...lackingIn(shape), ...arrived } : arrived;
  if (faults.length)
    throw new Refusal(400, {
      code: "PERN_COM_0400",
      detail: `The request is not valid: ${faults.join("; ")}.`,
      type: "ERROR",
      validationError: faults.map((fault, index) => ({ errorCode: `PERN_COM_0400_${index + 1}`, errorMessage: `${fault}.` })),
    });
  return body as Shaped<S>;
}

const lackingIn = (shape: Shape): object =>
  typeof shape === "string" || isReader(shape)
    ? {}
    : Object.fromEntries(Object.keys(shape).flatMap((name) => (name.endsWith("?") ? [[name.slice(0, -1), undefined]] : [])));

function read(shape: Shape, value: unknown, at: string, faults: string[]): unknown {
  if (typeof shape === "string") {
    const [test, words] = kinds[shape];
    if (!test(value)) faults.push(`${at || "the body"} must be ${words}`);
    else if (shape === "number") return Number(value);
    else if (shape === "secret") return decrypted(value as string);
    else if (shape === "bareSecret") return decrypted(value as string, "bare");
    return value;
  }
  if (isReader(shape)) return shape.read(value, at, faults);
  return readFields(shape, value, at, faults);
}

function readFields(fields: Fields, value: unknown, at: string, faults: string[]): unknown {
  if (!isRecord(value)) {
    faults.push(`${at || "the body"} must be a record`);
    return value;
  }
  const left = new Set(Object.keys(value));
  const result: Record<string, unknown> = {};
  for (const [field, shape] of Object.entries(fields)) {
    const name = field.replace(/\?$/, "");
    left.delete(name);
    // An empty string isn't a date, number or record.
    if (value[name] === "" && typeof shape === "string" && !texts.has(shape))
      faults.push(`${join(at, name)} must be null or ${kinds[shape][1]}`);
    else if (!isEmpty(value[name])) result[name] = read(shape, value[name], join(at, name), faults);
    else if (name === field) faults.push(`${join(at, name)} is missing`);
  }
  for (const name of left) faults.push(`${join(at, name)} is not known here`);
  return result;
}

/** Members that prove who holds a card, or that encrypt a company's files. They are sent as typed, but no one else may see them. */
const hiddenName = /^(cvv|fileEncryptionKey)$/;

/** Secrets that other systems ask for. They are sent as plain text, but no one else may see them. */
const secretName = /^(password|secret|token)$/i;

/** Empty, or the asterisks that are sent back in place of a secret that wasn't changed. */
const tellsNone = /^\**$/;

/** Returns the part of a body that may be stored and shown to others: no secrets, and only the names of files. */
export function keepable(shape: Shape, value: unknown): unknown {
  if (Array.isArray(value)) return value.map((entry) => keepable(entryOf(shape), entry));
  if (!isRecord(value)) return value;
  if ("arrayBuffer" in value) return value.name;
  const fields = typeof shape === "string" || isReader(shape) ? {} : shape;
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, content]) => {
      const field = fields[name] ?? fields[`${name}?`] ?? "any";
      if (field === "secret" || field === "bareSecret" || hiddenName.test(name)) return [];
      return [[name, secretName.test(name) && !tellsNone.test(String(content ?? "")) ? "•••" : keepable(field, content)]];
    }),
  );
}

const entryOf = (shape: Shape): Shape => (typeof shape === "object" && isReader(shape) && shape.entry) || "any";

const join = (at: string, name: string) => (at ? `${at}.${name}` : name);
const isEmpty = (value: unknown) => value === undefined || value === null || value === "";
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === "object" && value !== null && !Array.isArray(value);
const isReader = (shape: object): shape is Reader<unknown> => typeof (shape as Reader<unknown>).read === "function";
