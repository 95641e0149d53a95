import type { BindingProps } from "./field-state";

type Members = WeakMap<object, ReadonlySet<string>>;

const members: Members = new WeakMap();
const lost: Members = new WeakMap();

const add = (all: Members, record: object, name: string) => all.set(record, new Set([...(all.get(record) ?? []), name]));

/** Remembers that what a record holds there is typed unseen. */
export function conceal({ record, name }: Pick<BindingProps<string>, "record" | "name">): void {
  if (record && name && !isConcealed(record, name)) add(members, record, name);
}

/** A copy holds the same secrets. */
export function concealAlike<Copy extends object>(copy: Copy, record: object): Copy {
  const concealed = members.get(record);
  if (concealed) members.set(copy, concealed);
  return copy;
}

export const isConcealed = (record: object, name: string): boolean => !!members.get(record)?.has(name);

/** What was typed unseen there isn't kept anywhere: whoever goes on with the form has to type it again. */
export const lose = (record: object, name: string): unknown => add(lost, record, name);

export const isLost = ({ record, name }: Pick<BindingProps<unknown>, "record" | "name">): boolean =>
  !!record && !!name && !!lost.get(record)?.has(name);
