import { configuration } from "@/base-models/constants/constants";

const dayLength = 86_400_000;

const isoDay = (date: Date): string => date.toISOString().slice(0, 10);

const written = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => `${part}`.padStart(2, "0")).join("-");

/** Shifts a date so that its local fields show the bank's time. If the bank's time zone isn't known, they show the device's. */
function atBank(date: Date): Date {
  const { timezoneOffset } = configuration;
  if (timezoneOffset !== undefined) date.setMinutes(date.getMinutes() + date.getTimezoneOffset() - timezoneOffset);
  return date;
}

/**
 * Parses a date from the bank. A day is the same everywhere, a time without a zone is in the bank's own time, and a moment with a zone is
 * converted to the bank's time.
 */
export function parseDate(text: string): Date {
  const date = new Date(text.length > 10 ? text : `${text}T00:00`);
  return /T.*(Z|[+-]\d\d:?\d\d)$/.test(text) ? atBank(date) : date;
}

/**
 * Returns a day such as "2026-03-31": for a moment, the day at the bank; for a date, that of its local fields. Use it for days that are
 * shown, compared or filled into a field, so that they are the same. If a field that was filled from a moment isn't changed, it sends the
 * bank that moment.
 */
export function dayOf(moment: string | Date): string {
  if (typeof moment !== "string") return written(moment);
  const date = moment.length > 10 && parseDate(moment);
  return date && !Number.isNaN(date.getTime()) ? written(date) : moment;
}

/** Writes a day in the form that the bank expects for a moment. What the bank has returned as a moment stays as it is. */
export const localDateTime = (day: string): string => (day.length > 10 ? day : `${day}T00:00:00`);

/**
 * Returns the current day at the bank, as a date at midnight. With "DATE_TIME" the date includes the time, and "ISO_DATE" returns a text
 * such as "2026-03-31".
 */
export function getDate(kind?: "DATE" | "DATE_TIME"): Date;
export function getDate(kind: "ISO_DATE"): string;
export function getDate(kind?: string): Date | string {
  const date = atBank(new Date(configuration.currentServerDate.getTime() || Date.now())); // before the bank's first answer only the device knows the time
  if (kind === "DATE_TIME") return date;
  if (kind === "ISO_DATE") return written(date);
  date.setHours(0, 0, 0, 0);
  return date;
}

/** Returns the day this many days after an ISO date or moment. By default, it's the next day. */
export const addDays = (date: string, days = 1): string => isoDay(new Date(Date.parse(dayOf(date)) + days * dayLength));

/** Returns the day this many days after today, or before it if negative. */
export const dayFromToday = (days: number): string => addDays(getDate("ISO_DATE"), days);

/** Returns the same day this many months later, or earlier if negative. If that month is too short, it's the month's last day. */
export function addMonths(date: string, months: number): string {
  const [year = 0, month = 0, day = 0] = dayOf(date).split("-").map(Number);
  const last = new Date(Date.UTC(year, month + months, 0)).getUTCDate();
  return isoDay(new Date(Date.UTC(year, month + months - 1, Math.min(day, last))));
}

/** Returns the number of days from the first day to the second. Negative if the second is earlier. */
export const daysBetween = (from: string, to: string): number => (Date.parse(dayOf(to)) - Date.parse(dayOf(from))) / dayLength;

/** Returns how many days are left until a moment's day. */
export const daysUntil = (moment: string): number => daysBetween(getDate("ISO_DATE"), moment);

/** True if a moment's day is within a period. Either end of the period may be empty. */
export const isWithin = (moment: string, fromDate: string, toDate: string): boolean =>
  dayOf(moment) >= fromDate && (!toDate || dayOf(moment) <= toDate);
