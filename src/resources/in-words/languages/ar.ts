import { toWords } from "to-words/ar-AE";
import type { InWords } from "../in-words";

/** The forms for one, two, three to ten, and more. */
const nouns = {
  rupees: ["روبية واحدة", "روبيتان", "روبيات", "روبية"],
  paise: ["بيسة واحدة", "بيستان", "بيسات", "بيسة"],
} as const;

/** The counted nouns are feminine, and so is a number below a hundred before them. The library has the feminine forms only up to twenty. */
function feminine(number: number): string {
  const one = number % 10;
  if (number <= 20 || !one) return toWords(number, { gender: "feminine" });
  return `${one === 1 ? "إحدى" : toWords(one, { gender: "feminine" })} و ${toWords(number - one)}`;
}

/** "And" is joined to the next word. The endings of thousands and duals depend on the next word. */
const asWritten = (words: string) =>
  words
    .replace(/(عشر|ون) (ألف|مليون|مليار|تريليون)(?= و )/g, "$1 $2اً")
    .replace(/(مائت|ألف|مليون|مليار|تريليون)ان (?!و )/g, "$1ا ")
    .replaceAll(" و ", " و");

const arabic: InWords = {
  counted(number, noun) {
    if (!noun) return asWritten(toWords(number));
    const [one, two, few, many] = nouns[noun];
    if (number === 1) return one;
    if (number === 2) return two;
    const last = number % 100;
    const parts = [(number > last || !number) && toWords(number - last), last && feminine(last)];
    return asWritten(`${parts.filter(Boolean).join(" و ")} ${last > 2 && last <= 10 ? few : many}`);
  },
  and: " و",
  only: " فقط لا غير",
};

export default arabic;
