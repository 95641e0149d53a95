import { getDate } from "@/base-models/dates";
import type { nls } from "./texts";

export type AuditPeriod = keyof typeof nls.periods;

/** How many days back a period begins and ends. */
const days: Record<Exclude<AuditPeriod, "dr">, [from: number, to: number]> = { today: [0, 0], yesterday: [1, 1], l3d: [2, 0] };

const two = (value: number) => `${value}`.padStart(2, "0");

function dayOf(back: number, today: Date): string {
  const day = new Date(today.getFullYear(), today.getMonth(), today.getDate() - back);
  return `${day.getFullYear()}${two(day.getMonth() + 1)}${two(day.getDate())}`;
}

export interface OwnRange {
  fromDate: string;
  fromTime: string;
  toDate: string;
  toTime: string;
}

const digitsOf = (date: string, time: string, seconds: string) =>
  date.replaceAll("-", "") + time.replace(/\D/g, "").padStart(4, "0") + seconds;

/** The first and the last second that is looked for, each as fourteen digits. Without times an own range is of whole days. */
export function boundsOf(period: AuditPeriod, own: OwnRange, today = getDate()): { fromDateTime: string; toDateTime: string } {
  if (period === "dr")
    return { fromDateTime: digitsOf(own.fromDate, own.fromTime, "00"), toDateTime: digitsOf(own.toDate, own.toTime || "23:59", "59") };
  const [from, to] = days[period];
  return { fromDateTime: `${dayOf(from, today)}000000`, toDateTime: `${dayOf(to, today)}235959` };
}
