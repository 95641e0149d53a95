import { getDate } from "@/base-models/dates";
import { calendarNames, formatDate } from "@/base-models/formatters";
import { pieces } from "./pieces";

type Part = "day" | "month" | "year";

/** How the user's dates are written, seen from one of them. */
function order(): Part[] {
  const sample = formatDate("2003-11-22");
  const place = { day: sample.indexOf("22"), year: sample.indexOf("03"), month: sample.search(/11|\p{L}/u) };
  return (Object.keys(place) as Part[]).sort((a, b) => place[a] - place[b]);
}

/** Many scripts write vowels as marks on the letters. */
const word = /[\p{L}\p{M}\u200c\u200d]+/u;

/** The month that a name begins, or begins with: "mar", "March". */
function monthOf(name: string): number {
  const months = calendarNames("monthsShort").map((month) => month.match(word)?.[0]?.toLowerCase() ?? "");
  const typed = name.toLowerCase();
  const isMeant = (month: string) => typed === month || (typed.length > 2 && (month.startsWith(typed) || typed.startsWith(month)));
  return months.findIndex((month) => month && isMeant(month)) + 1;
}

/** Reads a date as people type it: "5 mar 2020", "05/03/2020", "05032020", "2020-03-05". Two digits of a year will do where the entry has ended. */
export function readDate(text: string, ended = false): string | undefined {
  const digits = /^\s*(\d{8})\s*$/.exec(text)?.[1];
  const lengths = order().map((part) => (part === "year" ? 4 : 2));
  const parts = digits ? pieces(digits, lengths) : (text.match(new RegExp(`\\d+|${word.source}`, "gu")) ?? []);
  const sequence = parts[0]?.length === 4 ? (["year", "month", "day"] as const) : order();
  if (parts.length !== 3) return;
  const { day, month, year } = Object.fromEntries(sequence.map((part, at) => [part, parts[at]!])) as Record<Part, string>;
  const full = year.length === 4 ? year : ended && year.length === 2 ? century(year) : undefined;
  const number = /\d/.test(month) ? Number(month) : monthOf(month);
  if (!full || !number) return;
  const date = `${full}-${`${number}`.padStart(2, "0")}-${day.padStart(2, "0")}`;
  const read = new Date(`${date}T00:00:00Z`);
  return !Number.isNaN(read.getTime()) && read.toISOString().startsWith(date) ? date : undefined;
}

/** Dates lie up to twenty years ahead; what would be later was in the last century. */
const century = (year: string) => (Number(year) > (getDate().getFullYear() % 100) + 20 ? `19${year}` : `20${year}`);
