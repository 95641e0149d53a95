import { now } from "../server/clock";

/** ISO text of a day so many days from now. Sample records are always dated relative to the present. */
export const day = (offset: number): string => new Date(now().getTime() + offset * 86_400_000).toISOString();

/** The same for months. */
export const months = (offset: number, from = now()): string => {
  const moment = from.toISOString();
  return inMonths(moment, offset) + moment.slice(10);
};

/** Whether a text is a day as files have it, such as "2026-12-31". */
export const isDay = (text: string): boolean => /^\d{4}-\d\d-\d\d$/.test(text) && !!new Date(text).toJSON()?.startsWith(text);

/** A day as the bank's sentences have it, such as "5 Mar 2027". */
export const dayInWords = (day: string) =>
  new Date(day).toLocaleDateString("en-GB", { day: "numeric", month: "short", year: "numeric", timeZone: "UTC" });

/** A length of time; parts that are left out are none. */
export interface Tenure {
  years?: number | string | null;
  months?: number | string | null;
  days?: number | string | null;
}

const pad = (part: number) => `${part}`.padStart(2, "0");
const partsOf = (day: string) => day.slice(0, 10).split("-").map(Number) as [number, number, number];

/** The day so much later. What goes beyond a month's end carries into the next month, so that a month after 31 January is in March. */
export function later(day: string, { years, months, days }: Tenure): string {
  const [year, month, date] = partsOf(day);
  const end = new Date(Date.UTC(year + Number(years ?? 0), month - 1 + Number(months ?? 0), date + Number(days ?? 0)));
  return `${end.getUTCFullYear()}-${pad(end.getUTCMonth() + 1)}-${pad(end.getUTCDate())}`;
}

/** The same day of another month, as instalments fall due: in a month that is too short for it, the last. */
export function inMonths(day: string, months: number): string {
  const date = later(day, { months });
  return date.slice(8) === day.slice(8, 10) ? date : later(`${date.slice(0, 8)}01`, { days: -1 });
}

/** The last days of the months in a period, and its own last day. */
export function monthEnds(from: string, to: string): string[] {
  const ends: string[] = [];
  for (let first = `${from.slice(0, 7)}-01`; first <= to; first = later(first, { months: 1 }))
    ends.push([later(first, { months: 1, days: -1 }), to].sort()[0]!);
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
