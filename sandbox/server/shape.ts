import type { Amount, Identifier } from "@/base-models/values";
import { decrypted } from "./encryption";
import { Refusal } from "./refusal";

interface Kinds {
  text: string;
  number: number;
  flag: boolean;
  /** An ISO date, with or without a time. */
  date: string;
  /** A key of the bank with its masked text. */
  id: Identifier;
  amount: Amount;
  /** A password, PIN or code that arrives encrypted, and escaped unless it is bare. */
  secret: string;
  bareSecret: string;
  file: File;
  /** A record of any content. */
  record: Record<string, unknown>;
  any: unknown;
}

interface Reader<T> {
  read(value: unknown, at: string, faults: string[]): T;
  /** Of a list: what each entry is. */
  entry?: Shape;
  /** What it takes else: one of these codes, or these fields. */
  codes?: readonly string[];
  fields?: Fields;
  /** What the record may be. */
  either?: readonly Fields[];
}

/** What a field holds: a kind by name, a reader made by `oneOf`, `listOf` or `recordOf`, or a record of further fields. */
export type Shape = keyof Kinds | Reader<unknown> | Fields;
/** Fields by name. A name that ends in "?" may be left out or null, a text also empty. */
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

/** Of what a record lacks, some calls send an empty text, whatever it would be. */
export const orEmptyText = <const Kind extends keyof Kinds>(kind: Kind): Reader<Kinds[Kind]> => ({
  read: (value, at, faults) => read(kind, value, at, faults) as Kinds[Kind],
});

/** A large record that has a type already. Only the fields named here must be there; others are taken as they come. */
export const recordOf = <T extends object>(...required: (keyof T & string)[]): Reader<T> => ({
  read(value, at, faults) {
    if (!isRecord(value)) faults.push(`${at} must be a record`);
    else for (const name of required) if (isEmpty(value[name])) faults.push(`${join(at, name)} is missing`);
    return value as T;
  },
});

/** One of several records. Which one it has to be, only its resource knows, and reads it by that. */
export const eitherOf = (...either: Fields[]): Reader<Record<string, unknown>> => ({
  either,
  read: (value, at, faults) => read("record", value, at, faults) as Record<string, unknown>,
});

/** A record of which the bank wants to get every field, also those that are empty. */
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

/** What may arrive as an empty text. */
const texts = new Set<keyof Kinds>(["text", "secret", "bareSecret", "any"]);

/**
 * What arrived, checked against the shape: empty optional fields are dropped, secrets decrypted. One answer names every fault. What takes a
 * record's place is `whole`: a field that it lacks is undefined there, so that none stays of the record before.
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
    // An empty text is no date, number or record.
    if (value[name] === "" && typeof shape === "string" && !texts.has(shape))
      faults.push(`${join(at, name)} must be null or ${kinds[shape][1]}`);
    else if (!isEmpty(value[name])) result[name] = read(shape, value[name], join(at, name), faults);
    else if (name === field) faults.push(`${join(at, name)} is missing`);
  }
  for (const name of left) faults.push(`${join(at, name)} is not known here`);
  return result;
}

/** What a card or a company's files are proved and locked with: as typed, but nobody else's matter. */
const hiddenName = /^(cvv|fileEncryptionKey)$/;

/** What other systems ask for travels as a plain text, and is as secret. */
const secretName = /^(password|secret|token)$/i;

/** Nothing, or the asterisks that come back in place of a secret that wasn't changed. */
const tellsNone = /^\**$/;

/** What may be kept of a body and shown to others: no secrets, and files by their names. */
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
