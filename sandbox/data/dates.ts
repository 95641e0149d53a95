import { now } from "../server/clock";

/** ISO text of a day so many days from now. Sample records are always dated relative to the present. */
export const day = (offset: number): string => new Date(now().getTime() + offset * 86_400_000).toISOString();

export const months = (offset: number, from = now()): string => {
  const date = new Date(from);
  date.setMonth(date.getMonth() + offset);
  return date.toISOString();
};

/** A day as the bank's sentences have it, such as "5 Mar 2027". */
export const dayInWords = (day: string) => new Date(day).toLocaleDateString("en-GB", { day: "numeric", month: "short", year: "numeric" });
