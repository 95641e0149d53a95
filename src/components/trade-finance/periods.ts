import { dayOf } from "@/base-models/dates";

/** The period for which applications are shown. */
export type Duration = "7D" | "15D" | "1M" | "3M" | "6M" | "1Y";

/** Returns the first day of a period. If the month has no such day, it's a day of the next month, e.g. 3 March instead of 31 February. */
export function periodStart(duration: Duration, last: Date): string {
  const first = new Date(last);
  const count = Number.parseInt(duration, 10);
  if (duration.endsWith("D")) first.setDate(first.getDate() - count);
  else first.setMonth(first.getMonth() - count * (duration.endsWith("Y") ? 12 : 1));
  return dayOf(first);
}
