import { field } from "./field";

/** True if a secret consists of asterisks. The bank returns these instead of the secret itself, and gets them back if it wasn't changed. */
export const isStandIn = (secret?: string): boolean => /^\*+$/.test(secret ?? "");

/**
 * Connects a field with a secret that may already be stored at the bank. If nothing is typed, it stays. `edited` is the record before the
 * change.
 */
export const keptSecret = <Name extends string, Item extends Record<Name, string>>(record: Item, name: Name, edited?: Item) => {
  const before = edited?.[name];
  return {
    ...field(record as Record<string, string>, name, (typed) => {
      if (!typed && isStandIn(before)) record[name] = before as Item[Name];
    }),
    ...(isStandIn(record[name]) && { value: "", placeholder: record[name] as string, required: false }),
  };
};
