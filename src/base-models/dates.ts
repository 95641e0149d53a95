import { configuration } from "@/base-models/constants/constants";

const dayLength = 86_400_000;

const isoDay = (date: Date): string => date.toISOString().slice(0, 10);

const written = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => `${part}`.padStart(2, "0")).join("-");

/** Moves a moment to the bank's clock, which the date's local fields then show. Where the bank doesn't tell its place, the device's clock has to do. */
function atBank(date: Date): Date {
  const { timezoneOffset } = configuration;
  if (timezoneOffset !== undefined) date.setMinutes(date.getMinutes() + date.getTimezoneOffset() - timezoneOffset);
  return date;
}

/** What a text of the bank's says: a day, the same one everywhere, a time of the bank's clock or, with a zone, a moment, which that clock shows. */
export function parseDate(text: string): Date {
  const date = new Date(text.length > 10 ? text : `${text}T00:00`);
  return /T.*(Z|[+-]\d\d:?\d\d)$/.test(text) ? atBank(date) : date;
}

/**
 * The day on which something is, such as "2026-03-31": of a moment, by the bank's clock; of a date, as its local fields have it. To show, to compare
 * and to fill in are the same day then. What was filled in from a moment and isn't changed goes back to the bank as that moment: fields take care of it.
 */
export function dayOf(moment: string | Date): string {
  if (typeof moment !== "string") return written(moment);
  const date = moment.length > 10 && parseDate(moment);
  return date && !Number.isNaN(date.getTime()) ? written(date) : moment;
}

/** A day as the bank takes it where it keeps moments. One that it has told as a moment goes back as it came. */
export const localDateTime = (day: string): string => (day.length > 10 ? day : `${day}T00:00:00`);

/** The bank's day: a new date at midnight, with the time of day for "DATE_TIME", as text such as "2026-03-31" for "ISO_DATE". */
export function getDate(kind?: "DATE" | "DATE_TIME"): Date;
export function getDate(kind: "ISO_DATE"): string;
export function getDate(kind?: string): Date | string {
  const date = atBank(new Date(configuration.currentServerDate.getTime() || Date.now())); // before the bank's first answer only the device knows the time
  if (kind === "DATE_TIME") return date;
  if (kind === "ISO_DATE") return written(date);
  date.setHours(0, 0, 0, 0);
  return date;
}

/** The day after that of an ISO date or moment, or so many days after it. */
export const addDays = (date: string, days = 1): string => isoDay(new Date(Date.parse(dayOf(date)) + days * dayLength));

/** The day that comes so many days after today, or before it. */
export const dayFromToday = (days: number): string => addDays(getDate("ISO_DATE"), days);

/** The same day so many months later, or before. A month that lacks it ends on its last one. */
export function addMonths(date: string, months: number): string {
  const [year = 0, month = 0, day = 0] = dayOf(date).split("-").map(Number);
  const last = new Date(Date.UTC(year, month + months, 0)).getUTCDate();
  return isoDay(new Date(Date.UTC(year, month + months - 1, Math.min(day, last))));
}

/** How many days after the first day the other one comes; less than 0 where it was before. */
export const daysBetween = (from: string, to: string): number => (Date.parse(dayOf(to)) - Date.parse(dayOf(from))) / dayLength;

/** How many days are left until a moment's day. */
export const daysUntil = (moment: string): number => daysBetween(getDate("ISO_DATE"), moment);

/** Whether a moment's day lies in a period, which may lack either end. */
export const isWithin = (moment: string, fromDate: string, toDate: string): boolean =>
  dayOf(moment) >= fromDate && (!toDate || dayOf(moment) <= toDate);
