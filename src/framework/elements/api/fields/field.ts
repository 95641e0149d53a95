import { compareStructural, isObservable, runInAction } from "mobx";
import type { BindingProps } from "./field-state";

/** The place that keeps a control's value. */
export interface Binding<T> {
  name: string;
  value: () => T;
  onChange: (value: T) => void;
  record: object;
  /** Something follows from a new value, which may show more below. */
  leadsOn?: boolean;
}

/**
 * Ties a control to a record's member: `<TextField {...field(vm.payee, "name")} />`. The control reads the value itself,
 * so that typing draws that control anew and not the screen. `changed` runs after the member has its new value, and is told the former one, too.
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

/** What is chosen stays, and is what the bank tells of it now: nothing follows from that, as it would from another choice. */
export function renewChoice<T extends object>({ record, name }: Pick<BindingProps<T | null>, "record" | "name">, now: T): boolean {
  if (!record || !name || compareStructural((record as Record<string, unknown>)[name], now)) return false;
  runInAction(() => Object.assign(record, { [name]: now }));
  return true;
}

/** A part of a list for a field of its own, such as the accounts of one kind. The field neither shows nor changes the others. */
export const partOfList = <T>(list: Binding<T[]>, isIn: (entry: T) => boolean): Pick<Binding<T[]>, "value" | "onChange"> => ({
  value: () => list.value().filter(isIn),
  onChange: (part) => list.onChange([...list.value().filter((entry) => !isIn(entry)), ...part]),
});
