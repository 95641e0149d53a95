import { readFileSync } from "node:fs";
import { eachNode, syntaxOf } from "../sources.mjs";
import { methods } from "./calls.mjs";

/** @import { Checker } from "typescript/sync" */
/** @import { Call } from "./calls.mjs" */
/** @import { Schema } from "./schemas.mjs" */

const repeat = "src/base-models/service/repeat.ts";
/** Matches addresses whose placeholders already say what a write is about. @type {RegExp} */
let inAddress;
eachNode(syntaxOf(readFileSync(repeat, "utf8"), repeat), ({ type, id, init }) => {
  if (type === "VariableDeclarator" && id.name === "lastingKeys") inAddress = new RegExp(init.regex.pattern, "i");
});

const isThing = /(acc(oun)?t|(?<!pan)card)(id|no|num(ber)?)?$/i;
/** Members that still matter if the address already names an account or card: which cheque, which period, or who is asked. */
const isFurther = /[a-z](Number|Email|Date)$/;

/**
 * True if a write contains accounts, cards, numbers or dates, but doesn't say which of them it's about. If its response is lost, the user
 * would then be asked before doing the same for a different one.
 * @param {Call & { address: string }} call
 * @param {Checker} checker
 * @param {Schema | undefined} sent
 * @param {ReadonlyMap<string, { schema: Schema }>} records
 */
export function lacksSubject({ reader, address, request }, checker, sent, records) {
  const told = (/** @type {string} */ member) => checker.getTypeOfPropertyOfType(request, member);
  const isSure = (/** @type {string} */ member) => checker.typeToString(told(member) ?? request) === "true";
  if (!/^(post|patch)$/.test(methods[reader] ?? "")) return false;
  if (told("dedupeKey") || isSure("repeatable") || isSure("readOnly")) return false;
  const seen = new Set();
  return inAddress.test(address) ? Object.keys(recordOf(sent).properties ?? {}).some((name) => isFurther.test(name)) : hasThing(sent);

  /** @param {Schema | undefined} schema @returns {Schema} */
  function recordOf(schema = {}) {
    return schema.$ref ? (records.get(schema.$ref)?.schema ?? {}) : schema;
  }

  /** @param {Schema | undefined} schema @returns {boolean} */
  function hasThing(schema) {
    if (!schema || seen.has(schema.$ref)) return false;
    if (schema.$ref) seen.add(schema.$ref);
    const { items, anyOf = [], properties = {} } = recordOf(schema);
    return Object.keys(properties).some((name) => isThing.test(name)) || [items, ...anyOf, ...Object.values(properties)].some(hasThing);
  }
}
