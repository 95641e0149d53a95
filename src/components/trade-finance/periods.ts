import { dayOf } from "@/base-models/dates";

/** How far back applications are shown. */
export type Duration = "7D" | "15D" | "1M" | "3M" | "6M" | "1Y";

/** The first day of a period. A day that its month lacks becomes one of the next month. */
export function periodStart(duration: Duration, last: Date): string {
  const first = new Date(last);
  const count = Number.parseInt(duration, 10);
  if (duration.endsWith("D")) first.setDate(first.getDate() - count);
  else first.setMonth(first.getMonth() - count * (duration.endsWith("Y") ? 12 : 1));
  return dayOf(first);
}
