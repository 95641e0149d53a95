import type { Frequency, Schedule } from "@/records/payments";
import { inMonths, later } from "../../data/dates";

/** How often an instruction is carried out, by the codes that screens send. */
const steps = {
  "20": [1, "Date"],
  "30": [7, "Date"],
  "40": [14, "Date"],
  "50": [1, "Month"],
  "60": [2, "Month"],
  "70": [3, "Month"],
  "80": [6, "Month"],
  "90": [12, "Month"],
} as const satisfies Record<Frequency, unknown>;

export const frequencies = Object.keys(steps) as Frequency[];

/** True if a payment falls on this day. */
export function isDueOn(schedule: Schedule, day: string): boolean {
  for (let number = 0; ; number++) {
    const next = dayOf(schedule, number);
    if (!next || next >= day) return next === day;
  }
}

/**
 * The day of the payment with this number, counted from 0. Payments on the 31st fall on the last day of shorter months, and on the
 * 31st again afterwards. Undefined after the last payment.
 */
export function dayOf(
  { frequency, startDate, endDate, instances = frequency ? Infinity : 1 }: Schedule,
  number: number,
): string | undefined {
  const [step, unit] = steps[frequency ?? "20"];
  const day = unit === "Date" ? later(startDate, { days: step * number }) : inMonths(startDate, step * number);
  return number < instances && !(endDate && day > endDate.slice(0, 10)) ? day : undefined;
}
