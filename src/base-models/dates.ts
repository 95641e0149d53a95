import { configuration } from "@/base-models/constants/constants";

/** A day as the bank takes it where it keeps moments. */
export const localDateTime = (day: string): string => `${day.slice(0, 10)}T00:00:00`;

/** The bank's day: a new date at midnight, with the time of day for "DATE_TIME", as text such as "2026-03-31" for "ISO_DATE". */
export function getDate(kind?: "DATE" | "DATE_TIME"): Date;
export function getDate(kind: "ISO_DATE"): string;
export function getDate(kind?: string): Date | string {
  const { currentServerDate, timezoneOffset } = configuration;
  const date = new Date(currentServerDate.getTime() || Date.now()); // before the bank's first answer only the device knows the time
  // The date's local fields are to show the bank's time.
  if (timezoneOffset) date.setMinutes(date.getMinutes() + date.getTimezoneOffset() - timezoneOffset);
  if (kind === "DATE_TIME") return date;
  if (kind === "ISO_DATE")
    return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => `${part}`.padStart(2, "0")).join("-");
  date.setHours(0, 0, 0, 0);
  return date;
}

/** The day after that of an ISO date or moment, or so many days after it. */
export function dayAfter(date: string, days = 1): string {
  const later = new Date(`${date.slice(0, 10)}T00:00Z`);
  later.setUTCDate(later.getUTCDate() + days);
  return later.toISOString().slice(0, 10);
}
