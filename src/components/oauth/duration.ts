/*
 * Converts a token's validity between the seconds that are stored as text and the days and time
 * that a user enters. An empty text stands for no duration in both directions, so durationParts
 * and secondsOf undo each other for whole minutes.
 */
import { format, twoDigits } from "@/base-models/formatters";
import { nls } from "./identity-domain.texts";

/** Converts seconds to days and a time such as "08:05", as the user enters them. */
export function durationParts(seconds: string): { days: number | null; time: string } {
  const minutes = Math.floor(Number(seconds) / 60);
  // Less than a minute, an empty text and text that isn't a number all end here.
  if (!minutes) return { days: null, time: "" };
  return { days: Math.floor(minutes / 1440), time: `${twoDigits(Math.floor(minutes / 60) % 24)}:${twoDigits(minutes % 60)}` };
}

export const isTime = (text: string): boolean => /^([01]?\d|2[0-3]) ?: ?[0-5]\d$/.test(text.trim());

export function secondsOf(days: number | null, time: string): string {
  // A time that isTime refuses counts as 0:00, so the days still count.
  const [hours = 0, minutes = 0] = isTime(time) ? time.split(":").map(Number) : [];
  const seconds = (((days ?? 0) * 24 + hours) * 60 + minutes) * 60;
  return seconds ? String(seconds) : "";
}

export const durationText = (seconds: string): string => {
  const { days, time } = durationParts(seconds);
  return time && format(days ? nls.duration : nls.hours, { days, time });
};
