import { dayOf, getDate } from "@/base-models/dates";

/** The day on which a goal is to be reached. What goes beyond a month's end carries over: a month after 31 January is in March. */
export function maturityOf({ year, month }: { year: number; month: number }, from = getDate()): string {
  const day = new Date(from);
  day.setMonth(day.getMonth() + month);
  day.setFullYear(day.getFullYear() + year);
  return dayOf(day);
}
