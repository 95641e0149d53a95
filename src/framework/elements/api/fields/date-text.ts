import { getDate } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { normalizeSpelling } from "@/base-models/normalize-spelling";
import { inEnglish } from "@/resources/bundle";
import { calendar } from "@/resources/nls/formats";
import { pieces } from "./pieces";

type Part = "day" | "month" | "year";

/** Returns the order of day, month and year in the user's date format. It's found by formatting a sample date. */
function order(): Part[] {
  const sample = formatDate("2003-11-22");
  const place = { day: sample.indexOf("22"), year: sample.indexOf("03"), month: sample.search(/11|\p{L}/u) };
  return (Object.keys(place) as Part[]).sort((a, b) => place[a] - place[b]);
}

/** A word. In many scripts, vowels are marks on the letters, which belong to it as well. */
const word = /[\p{L}\p{M}\u200c\u200d]+/gu;

const letters = (text: string) => (normalizeSpelling(text).match(word) ?? []).join("");

/** Removes the vowels of Indian scripts, as people spell them in several ways: "ଏପ୍ରିଲ", "ଅପ୍ରେଲ". */
const consonants = (text: string) => text.replace(/\u0943/g, "र").replace(/[\u0904-\u0914\u093a-\u094c]/g, "");

/** Names of months and weekdays in the user's language, and in English, which many people type in any language. */
const spoken = () => [calendar, inEnglish<typeof calendar>("calendar")];

/**
 * Returns the number of the month that a word stands for. Abbreviations, endings and other spellings are accepted, unless `whole` is set. 0
 * if there is no such month, or several.
 */
function monthOf(name: string, whole = false): number {
  const typed = letters(name);
  const sound = consonants(typed);
  const written = spoken()
    .flatMap(({ months, monthsShort, monthsElsewhere }) => [months, monthsShort, ...monthsElsewhere.split(",")])
    .map((text) => text.trim().split(" "));
  const names = written.map((months) => months.map(letters));
  /**
   * True for a name that is abbreviated with a full stop. A longer word with the same beginning is another one: "மார்கழி" isn't "மார்.",
   * but a month of another calendar.
   */
  const isCut = (month: string) => written.flat().some((name) => name.endsWith(".") && letters(name) === month);
  const isIt = (month: string) => typed === month;
  const isMeant = (month: string) => typed.length > 2 && (month.startsWith(typed) || (typed.startsWith(month) && !isCut(month)));
  /**
   * True if only the vowels differ, and no other month begins with the same consonants: "சன" could be June without its vowel or the
   * beginning of January.
   */
  const isSpeltSo = (month: string, at: number) =>
    sound.length > 1 &&
    consonants(month) === sound &&
    !names.some((months) => months.some((other, place) => place !== at && consonants(other).startsWith(sound)));
  const fitting = (whole ? [isIt] : [isIt, isMeant, isSpeltSo]).flatMap((fits) =>
    names.map((months) => months.flatMap((month, at) => (month && fits(month, at) ? at + 1 : []))),
  );
  return fitting.find((found) => found.length === 1)?.[0] ?? 0; // French "jui" could be June or July
}

/** Finds the month among other words, such as a weekday, "le" or "of". Returns its number, or 0 if there is no month or more than one. */
function monthAmong(words: string[]): number {
  const full = spoken().flatMap(({ weekdays }) => weekdays.split(" ").map(letters));
  const short = spoken().flatMap(({ weekdaysShort }) => weekdaysShort.split(" ").map(letters));
  // "mar" is a day in "mar. 5 mai", and a month in "5 mar"
  for (const days of [[...full, ...short], full]) {
    const others = words.filter((name) => !days.includes(letters(name)));
    const months = new Set(others.map((name, at) => monthOf(`${others[at - 1]}_${name}`, true) || monthOf(name)).filter(Boolean));
    if (months.size) return months.size === 1 ? [...months][0]! : 0;
  }
  return 0;
}

/**
 * Reads a date as people type it, e.g. "5 mar 2020", "05/03/2020", "05032020" or "2020-03-05", and returns it in the last form. A year of
 * two digits is accepted only if the user has finished typing. Undefined if the text isn't a date.
 */
export function readDate(text: string, ended = false): string | undefined {
  const digits = /^\s*(\d{8})\s*$/.exec(text)?.[1];
  const lengths = order().map((part) => (part === "year" ? 4 : 2));
  const numbers = digits ? pieces(digits, lengths) : (text.match(/\d+/g) ?? []);
  const isNamed = numbers.length === 2;
  if (!isNamed && (numbers.length !== 3 || /\d\P{N}*\p{L}\P{N}*\d/u.test(text))) return;
  const sequence = numbers[0]!.length === 4 ? (["year", "month", "day"] as const) : order();
  const parts = sequence.filter((part) => !isNamed || part !== "month");
  const { day, month, year } = Object.fromEntries(parts.map((part, at) => [part, numbers[at]!])) as Record<Part, string>;
  const full = year.length === 4 ? year : ended && year.length === 2 ? century(year) : undefined;
  const number = isNamed ? monthAmong(text.match(word) ?? []) : Number(month);
  if (!full || !number) return;
  const date = `${full}-${`${number}`.padStart(2, "0")}-${day.padStart(2, "0")}`;
  const read = new Date(`${date}T00:00:00Z`);
  return !Number.isNaN(read.getTime()) && read.toISOString().startsWith(date) ? date : undefined;
}

/** Completes a year of two digits. If it would be more than twenty years ahead, it belongs to the last century. */
const century = (year: string) => (Number(year) > (getDate().getFullYear() % 100) + 20 ? `19${year}` : `20${year}`);
