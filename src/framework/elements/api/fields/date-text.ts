import { byEar } from "@/base-models/by-ear";
import { getDate } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { inEnglish } from "@/resources/bundle";
import { calendar } from "@/resources/nls/formats";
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

const letters = (text: string) => byEar(text).match(word)?.[0] ?? "";

/** In the scripts of India vowels are spelt in several ways: "ଏପ୍ରିଲ", "ଅପ୍ରେଲ". */
const consonants = (text: string) => text.replace(/\u0943/g, "र").replace(/[\u0904-\u0914\u093a-\u094c]/g, "");

/** The month that a name begins, or begins with, in the user's language or in English, which many type whatever they read. */
function monthOf(name: string): number {
  const typed = letters(name);
  const isMeant = (month: string) => typed === month || (typed.length > 2 && (month.startsWith(typed) || typed.startsWith(month)));
  const isSpeltSo = (month: string) => consonants(typed).length > 1 && consonants(month) === consonants(typed);
  const names = [calendar, inEnglish<typeof calendar>("calendar")]
    .flatMap(({ months, monthsShort }) => [months, monthsShort])
    .map((text) => text.split(" ").map(letters));
  const found = [isMeant, isSpeltSo].flatMap((fits) => names.map((months) => months.findIndex((month) => month && fits(month)) + 1));
  return found.find(Boolean) ?? 0;
}

/** Reads a date as people type it: "5 mar 2020", "05/03/2020", "05032020", "2020-03-05". Two digits of a year will do where the entry has ended. */
export function readDate(text: string, ended = false): string | undefined {
  const digits = /^\s*(\d{8})\s*$/.exec(text)?.[1];
  const lengths = order().map((part) => (part === "year" ? 4 : 2));
  const plain = text.replace(/(?<=\d)\p{L}{2}(?![\p{L}\p{M}\d])/u, ""); // "1st", "1er"
  const parts = digits ? pieces(digits, lengths) : (plain.match(new RegExp(`\\d+|${word.source}`, "gu")) ?? []);
  const sequence = parts[0]?.length === 4 ? (["year", "month", "day"] as const) : order();
  if (parts.length !== 3) return;
  const said = Object.fromEntries(sequence.map((part, at) => [part, parts[at]!])) as Record<Part, string>;
  const { year } = said;
  const [month, day] = /\p{L}/u.test(said.day) ? [said.day, said.month] : [said.month, said.day]; // a word is the month wherever it stands
  const full = year.length === 4 ? year : ended && year.length === 2 ? century(year) : undefined;
  const number = /\d/.test(month) ? Number(month) : monthOf(month);
  if (!full || !number) return;
  const date = `${full}-${`${number}`.padStart(2, "0")}-${day.padStart(2, "0")}`;
  const read = new Date(`${date}T00:00:00Z`);
  return !Number.isNaN(read.getTime()) && read.toISOString().startsWith(date) ? date : undefined;
}

/** Dates lie up to twenty years ahead; what would be later was in the last century. */
const century = (year: string) => (Number(year) > (getDate().getFullYear() % 100) + 20 ? `19${year}` : `20${year}`);
