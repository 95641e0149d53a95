import { observable, toJS } from "mobx";
import type { Limit, LimitDuration, LimitPeriodicity } from "@/records/limits";

/** From one moment after a payee was added to another, with the amount allowed between them. */
export interface Slot {
  start: LimitDuration;
  /** Where it ends. */
  days: number | null;
  hours: number | null;
  minutes: number | null;
  amount: number | null;
}

/** Choosing another kind begins with nothing. */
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

/** A slot that begins where the last one ends. */
export const nextSlot = ({ slots }: NewLimit): Slot => {
  const last = slots.at(-1);
  return { start: last ? limitEnd(last) : none, days: 0, hours: 0, minutes: 0, amount: null };
};

/** Closes the chain after a slot was changed or taken away. */
export function chain(limit: NewLimit): void {
  limit.slots = limit.slots.map((slot, at, all) => ({ ...toJS(slot), start: at ? limitEnd(all[at - 1]!) : none }));
}

/** What is sent: only what the chosen kind has. */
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
