import { isObservable } from "mobx";
import { Reading } from "@/base-models/calls/reading";
import { isRecord } from "@/base-models/members";
import { concealAlike } from "../fields/concealed";

/**
 * Returns a copy of a form's entries, which later changes don't affect. Records that can't be edited, such as a chosen account, aren't
 * copied, so that lists still find them.
 */
export const asEntered = <T>(entered: T): T => copyOf(entered, new Map()) as T;

function copyOf(value: unknown, copies: Map<unknown, unknown>): unknown {
  if (!copies.has(value)) copies.set(value, newCopyOf(value, copies));
  return copies.get(value);
}

function newCopyOf(value: unknown, copies: Map<unknown, unknown>): unknown {
  if (value instanceof Reading) {
    const read = copyOf(value.value, copies);
    return read === value.value ? value : new Proxy(value, { get: (from, name) => (name === "value" ? read : Reflect.get(from, name)) });
  }
  if (Array.isArray(value)) {
    const copy = value.map((one) => copyOf(one, copies));
    return isObservable(value) || copy.some((one, at) => one !== value[at]) ? copy : value;
  }
  if (!isRecord(value)) return value;
  // Includes members that are computed from others: they aren't enumerable, but may be read.
  const names = Object.getOwnPropertyNames(value);
  const members = names.map(
    (name) => [name, copyOf(value[name], copies), Object.prototype.propertyIsEnumerable.call(value, name)] as const,
  );
  if (!isObservable(value) && members.every(([name, member]) => member === value[name])) return value;
  const copy = Object.defineProperties(
    {},
    Object.fromEntries(
      members.map(([name, member, enumerable]) => [name, { value: member, enumerable, writable: true, configurable: true }]),
    ),
  );
  return concealAlike(copy, value);
}
