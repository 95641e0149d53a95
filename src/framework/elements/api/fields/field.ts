import { compareStructural, isObservable, runInAction } from "mobx";
import type { BindingProps } from "./field-state";

/** Connects a control with a member of a record, which stores its value. */
export interface Binding<T> {
  name: string;
  value: () => T;
  onChange: (value: T) => void;
  record: object;
  /** True if a change of the value has further effects, e.g. shows more fields below. */
  leadsOn?: boolean;
}

/**
 * Connects a control with a member of a record: `<TextField {...field(vm.payee, "name")} />`. The control reads the value itself, so that
 * typing renders only this control again, not the whole screen. `changed` runs after the member has got its new value, and also receives
 * the previous one.
 */
export function field<Row extends object, Member extends keyof Row & string>(
  record: Row,
  member: Member,
  changed?: (value: Row[Member], before: Row[Member]) => void,
): Binding<Row[Member]> {
  if (!isObservable(record)) throw new Error(`The record of "${member}" is not observable: its field would never show what is typed.`);
  return {
    name: member,
    value: () => record[member],
    record,
    leadsOn: !!changed,
    onChange(value) {
      const before = record[member];
      record[member] = value;
      changed?.(value, before);
    },
  };
}

/**
 * Replaces a chosen record, such as an account, by its current version from the bank. This doesn't count as another choice, so nothing else
 * in the form changes. Returns true if there was a difference.
 */
export function renewChoice<T extends object>({ record, name }: Pick<BindingProps<T | null>, "record" | "name">, now: T): boolean {
  if (!record || !name || compareStructural((record as Record<string, unknown>)[name], now)) return false;
  runInAction(() => Object.assign(record, { [name]: now }));
  return true;
}

/** Connects a field with a part of a list, such as the accounts of one type. The field neither shows nor changes the other entries. */
export const partOfList = <T>(list: Binding<T[]>, isIn: (entry: T) => boolean): Pick<Binding<T[]>, "value" | "onChange"> => ({
  value: () => list.value().filter(isIn),
  onChange: (part) => list.onChange([...list.value().filter((entry) => !isIn(entry)), ...part]),
});
