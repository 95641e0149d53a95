import { observable, toJS } from "mobx";
import type { Limit, LimitDuration, LimitPeriodicity } from "@/records/limits";

/** A period after a payee was added, with the amount that is allowed during it. */
export interface Slot {
  start: LimitDuration;
  /** The end of the period, counted from when the payee was added. */
  days: number | null;
  hours: number | null;
  minutes: number | null;
  amount: number | null;
}

/** Empty entries. The form also returns to them if another type of limit is chosen. */
const blank = () => ({
  limitName: "",
  limitDescription: "",
  currency: "",
  least: null as number | null,
  most: null as number | null,
  frequency: "DAILY" as LimitPeriodicity,
  total: null as number | null,
  count: null as number | null,
  slots: [] as Slot[],
});

export const newLimit = () => observable({ limitType: "TXN" as Limit["limitType"], ...blank() });

export type NewLimit = ReturnType<typeof newLimit>;

export const beginAnew = (limit: NewLimit): NewLimit => Object.assign(limit, blank());

const none: LimitDuration = { days: 0, hours: 0, minutes: 0, seconds: 0 };
export const limitEnd = ({ days, hours, minutes }: Slot): LimitDuration => ({
  days: days ?? 0,
  hours: hours ?? 0,
  minutes: minutes ?? 0,
  seconds: 0,
});
const minutesIn = ({ days, hours, minutes }: LimitDuration) => (days * 24 + hours) * 60 + minutes;
export const endsBeforeStart = (slot: Slot): boolean => minutesIn(limitEnd(slot)) <= minutesIn(slot.start);

/** Returns a period that starts where the last one ends. */
export const nextSlot = ({ slots }: NewLimit): Slot => {
  const last = slots.at(-1);
  return { start: last ? limitEnd(last) : none, days: 0, hours: 0, minutes: 0, amount: null };
};

/** Lets each period start where the previous one ends, after one was changed or removed. */
export function chain(limit: NewLimit): void {
  limit.slots = limit.slots.map((slot, at, all) => ({ ...toJS(slot), start: at ? limitEnd(all[at - 1]!) : none }));
}

/** Returns the limit to send, with only the values of its type. */
export function definitionOf(limit: NewLimit): Limit {
  const { limitType, limitName, limitDescription, currency, least, most, frequency, total, count, slots } = toJS(limit);
  const money = (amount: number | null) => ({ amount: amount ?? 0, currency });
  const common = { limitType, limitName: limitName.trim(), limitDescription: limitDescription.trim(), currency };
  if (limitType === "TXN") return { ...common, amountRange: { minTransaction: money(least), maxTransaction: money(most) } };
  if (limitType === "PER") return { ...common, maxAmount: money(total), maxCount: count!, periodicity: frequency };
  return {
    ...common,
    durationLimitSlots: slots.map((slot) => ({ startDuration: slot.start, endDuration: limitEnd(slot), amount: money(slot.amount) })),
  };
}
