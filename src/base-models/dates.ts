import { configuration } from "@/base-models/constants/constants";

const written = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => `${part}`.padStart(2, "0")).join("-");

/** Moves a moment to the bank's clock, which the date's local fields then show. Where the bank doesn't tell its place, the device's clock has to do. */
function atBank(date: Date): Date {
  const { timezoneOffset } = configuration;
  if (timezoneOffset !== undefined) date.setMinutes(date.getMinutes() + date.getTimezoneOffset() - timezoneOffset);
  return date;
}

/** What a text of the bank's says: a day, the same one everywhere, a time of the bank's clock or, with a zone, a moment, which that clock shows. */
export function readMoment(text: string): Date {
  const date = new Date(text.length > 10 ? text : `${text}T00:00`);
  return /T.*(Z|[+-]\d\d:?\d\d)$/.test(text) ? atBank(date) : date;
}

/**
 * The day on which something is, such as "2026-03-31": of a moment, by the bank's clock; of a date, as its local fields have it. To show, to compare
 * and to fill in are the same day then. What was filled in from a moment and isn't changed goes back to the bank as that moment: fields take care of it.
 */
export function dayOf(moment: string | Date): string {
  if (typeof moment !== "string") return written(moment);
  const date = moment.length > 10 && readMoment(moment);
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
export function dayAfter(date: string, days = 1): string {
  const later = new Date(`${dayOf(date)}T00:00Z`);
  later.setUTCDate(later.getUTCDate() + days);
  return later.toISOString().slice(0, 10);
}
