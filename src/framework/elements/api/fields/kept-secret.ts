import { field } from "./field";

/** Nobody reads a secret: the bank tells of one by a stand-in, which goes back where nothing else was typed. */
export const isStandIn = (secret?: string): boolean => /^\*+$/.test(secret ?? "");

/** For the field of a secret that the bank may have already: `edited` is the record as it was. */
export const keptSecret = <Name extends string, Item extends Record<Name, string>>(record: Item, name: Name, edited?: Item) => {
  const before = edited?.[name];
  return {
    ...field(record as Record<string, string>, name, (typed) => {
      if (!typed && isStandIn(before)) record[name] = before as Item[Name];
    }),
    ...(isStandIn(record[name]) && { value: "", placeholder: record[name] as string, required: false }),
  };
};
