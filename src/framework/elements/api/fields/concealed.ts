import type { Bound } from "./field-state";

const members = new WeakMap<object, ReadonlySet<string>>();

/** Remembers that what a record holds there is typed unseen. */
export function conceal({ record, name }: Pick<Bound<string>, "record" | "name">): void {
  if (record && name && !isConcealed(record, name)) members.set(record, new Set([...(members.get(record) ?? []), name]));
}

/** A copy holds the same secrets. */
export function concealAlike<Copy extends object>(copy: Copy, record: object): Copy {
  const concealed = members.get(record);
  if (concealed) members.set(copy, concealed);
  return copy;
}

export const isConcealed = (record: object, name: string): boolean => !!members.get(record)?.has(name);
