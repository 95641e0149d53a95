import { now } from "../server/clock";

/** The time this many days from now, in ISO format. Dates in sample records are always relative to the present. */
export const day = (offset: number): string => new Date(now().getTime() + offset * 86_400_000).toISOString();

/** The time this many months from now, or from another date, in ISO format. */
export const months = (offset: number, from = now()): string => {
  const moment = from.toISOString();
  return inMonths(moment, offset) + moment.slice(10);
};

/** True if a text is a valid date as written in files, e.g. `2026-12-31`. */
export const isDay = (text: string): boolean => /^\d{4}-\d\d-\d\d$/.test(text) && !!new Date(text).toJSON()?.startsWith(text);

/** A date as written in the bank's messages, e.g. "5 Mar 2027". */
export const dayInWords = (day: string) =>
  new Date(day).toLocaleDateString("en-GB", { day: "numeric", month: "short", year: "numeric", timeZone: "UTC" });

/** A length of time. Missing parts count as 0. */
export interface Tenure {
  years?: number | string | null;
  months?: number | string | null;
  days?: number | string | null;
}

const pad = (part: number) => `${part}`.padStart(2, "0");
const partsOf = (day: string) => day.slice(0, 10).split("-").map(Number) as [number, number, number];

/** Adds a length of time to a day. Days beyond a month's end carry over into the next month, so a month after 31 January is in March. */
export function later(day: string, { years, months, days }: Tenure): string {
  const [year, month, date] = partsOf(day);
  const end = new Date(Date.UTC(year + Number(years ?? 0), month - 1 + Number(months ?? 0), date + Number(days ?? 0)));
  return `${end.getUTCFullYear()}-${pad(end.getUTCMonth() + 1)}-${pad(end.getUTCDate())}`;
}

/** The same day of another month, for instalments. If that month is too short, its last day. */
export function inMonths(day: string, months: number): string {
  const date = later(day, { months });
  return date.slice(8) === day.slice(8, 10) ? date : later(`${date.slice(0, 8)}01`, { days: -1 });
}

export const earlierOf = (day: string, other: string): string => (day < other ? day : other);
export const laterOf = (day: string, other: string): string => (day > other ? day : other);

/** The last day of each month in a period. For the last month, it's the end of the period. */
export function monthEnds(from: string, to: string): string[] {
  const ends: string[] = [];
  for (let first = `${from.slice(0, 7)}-01`; first <= to; first = later(first, { months: 1 }))
    ends.push(earlierOf(later(first, { months: 1, days: -1 }), to));
  return ends;
}

export const daysBetween = (from: string, to: string): number =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / 86_400_000);

/** The full months between two days, and the days that remain. */
export function monthsBetween(from: string, to: string): { months: number; days: number } {
  let months = 0;
  while (later(from, { months: months + 1 }) <= to.slice(0, 10)) months++;
  return { months, days: daysBetween(later(from, { months }), to) };
}

/** The year in which a day's financial year began, on 1 April. */
export const financialYearOf = (day: string): number => Number(day.slice(0, 4)) - (day.slice(5, 10) < "04-01" ? 1 : 0);
