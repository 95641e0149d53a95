import type { BindingProps } from "./field-state";

type Members = WeakMap<object, ReadonlySet<string>>;

const members: Members = new WeakMap();
const lost: Members = new WeakMap();

const add = (all: Members, record: object, name: string) => all.set(record, new Set([...(all.get(record) ?? []), name]));

/** Marks a member of a record as secret, as it's typed into a password field. */
export function conceal({ record, name }: Pick<BindingProps<string>, "record" | "name">): void {
  if (record && name && !isConcealed(record, name)) add(members, record, name);
}

/** Marks the same members as secret in a copy of the record. Returns the copy. */
export function concealAlike<Copy extends object>(copy: Copy, record: object): Copy {
  const concealed = members.get(record);
  if (concealed) members.set(copy, concealed);
  return copy;
}

export const isConcealed = (record: object, name: string): boolean => !!members.get(record)?.has(name);

/** Notes that a secret wasn't saved with the other entries of a form. The user who continues with the form has to type it again. */
export const lose = (record: object, name: string): unknown => add(lost, record, name);

export const isLost = ({ record, name }: Pick<BindingProps<unknown>, "record" | "name">): boolean =>
  !!record && !!name && !!lost.get(record)?.has(name);
