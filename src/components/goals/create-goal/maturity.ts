import { dayOf, getDate } from "@/base-models/dates";

/**
 * Returns the day on which a goal is due. If the last month is too short, the day moves into the next one: a month after 31 January is in
 * March.
 */
export function maturityOf({ year, month }: { year: number; month: number }, from = getDate()): string {
  const day = new Date(from);
  day.setMonth(day.getMonth() + month);
  day.setFullYear(day.getFullYear() + year);
  return dayOf(day);
}
