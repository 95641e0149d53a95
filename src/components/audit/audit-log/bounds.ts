import { addDays, getDate } from "@/base-models/dates";
import type { nls } from "./texts";

export type AuditPeriod = keyof typeof nls.periods;

/** How many days back a period begins and ends. */
const days: Record<Exclude<AuditPeriod, "dr">, [from: number, to: number]> = { today: [0, 0], yesterday: [1, 1], l3d: [2, 0] };

export interface OwnRange {
  fromDate: string;
  fromTime: string;
  toDate: string;
  toTime: string;
}

const digitsOf = (date: string, time: string, seconds: string) =>
  date.replaceAll("-", "") + time.replace(/\D/g, "").padStart(4, "0") + seconds;

/** Returns the first and the last second of a period, each as fourteen digits. A custom range without times covers whole days. */
export function boundsOf(period: AuditPeriod, own: OwnRange, today = getDate("ISO_DATE")): { fromDateTime: string; toDateTime: string } {
  if (period === "dr")
    return { fromDateTime: digitsOf(own.fromDate, own.fromTime, "00"), toDateTime: digitsOf(own.toDate, own.toTime || "23:59", "59") };
  const [from, to] = days[period];
  return { fromDateTime: digitsOf(addDays(today, -from), "", "00"), toDateTime: digitsOf(addDays(today, -to), "23:59", "59") };
}
