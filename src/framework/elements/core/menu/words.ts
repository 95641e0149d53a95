import { normalizeSpelling } from "@/base-models/normalize-spelling";
import { inEnglish } from "@/resources/bundle";
import type { otherWords, searchTexts } from "./other-words";

/** The words of a language that the search needs. */
export interface Said {
  "menu-other-words": typeof otherWords;
  "menu-search": Pick<typeof searchTexts, "small">;
}

/** Returns the meaning of the longest known beginning of a word, which may have any ending. English endings are short. */
function meaningIn(word: string, from: Map<string, string>): string | undefined {
  const shortest = Math.max(3, /[^a-z]/.test(word) ? 0 : word.length - 4);
  for (let end = word.length; end === word.length || end >= shortest; end--) {
    const meaning = from.get(word.slice(0, end));
    if (meaning) return meaning;
  }
}

/** Letters of Indian languages, and of Latin keyboards, that people use for the same sound, and the letter that stands for it. */
const written = "कखगघङचछजझञटठडढणतथदधनऩपफबभमयरऱलळऴवशसहअआइएिेउओुोंeowzqf";
const spoken = "kkggnccjjnttddnttddnnppbbmyrrlllvsshaaiiiiuuuuniuvjkp";

/** Returns how a word sounds, without what people spell differently. So "todna" equals "तोड़ना", and "paise" equals "पैसे". */
const sound = (word: string) =>
  word
    .replace(/(?<=[bcdgjkpst])h+/g, "")
    .replace(/./g, (letter) => spoken[written.indexOf(letter)] ?? letter)
    .replace(/(?<!^)a|[^a-z]/g, "")
    .replace(/m(?=[pb])/g, "n")
    .replace(/n(?=m)/g, "")
    .replace(/(.)\1+/g, "$1");

/** Returns functions that understand the words of a language, and those of English, which many people type whatever they read. */
export function speech(said: Said) {
  /** Splits a text into words. Vowel signs belong to their word. All numbers become "1", as the amount doesn't matter. */
  const wordsOf = (text: string) =>
    normalizeSpelling(text)
      .replace(/n['’]t\b/g, "nt")
      .split(/[^\p{L}\p{M}\p{N}]+/u)
      .filter(Boolean)
      .map((word) => word.replace(/^\p{N}+$/u, "1"));

  /** Returns words with what they stand for, e.g. "stolen" with "lost". If a word is listed several times, its first meaning counts. */
  const meaningsOf = (words: Record<string, string>): [string, string][] =>
    Object.entries(words)
      .flatMap(([meaning, own]) => wordsOf(own).map((word): [string, string] => [word, meaning]))
      .reverse();

  const english = new Map(meaningsOf(inEnglish<typeof otherWords>("menu-other-words")));

  const meanings = new Map([...english, ...meaningsOf(said["menu-other-words"])]);

  const small = new Set([said["menu-search"], inEnglish<typeof searchTexts>("menu-search")].flatMap((texts) => wordsOf(texts.small)));

  const sounds = new Map([...meanings].filter(([word]) => /[क-ह]/.test(word)).map(([word, meaning]) => [sound(word), meaning]));

  /** Returns what a word stands for if it belongs to an Indian language, but was typed on a Latin keyboard. Undefined if it's unknown. */
  function soundsLike(word: string): string | undefined {
    if (/[^a-z]/.test(word)) return;
    const own = sound(word);
    // Tamil has one letter for "k" and "g".
    return (
      meaningIn(own, sounds) ??
      meaningIn(
        own.replace(/[gjsdb]/g, (letter) => "kcctp"["gjsdb".indexOf(letter)]!),
        sounds,
      )
    );
  }

  /** Returns what a word stands for or, if it's unknown, the word itself without its English ending. */
  const meaningOf = (word: string, from = meanings): string =>
    meaningIn(word, from) ?? (word.length > 4 ? word.replace(/(ing|ed|(?<=\w{5})(ies|y)|s)$/, "") : word);

  return {
    english,
    meanings,
    soundsLike,
    meaningOf,
    wordsOf,
    isKnown: (word: string): boolean => small.has(word) || meanings.has(word),
    /** True if a word may be a known one with an ending, or one that was typed on a Latin keyboard. */
    resembles: (word: string): boolean => !!meaningIn(word, meanings) || !!soundsLike(word),

    /**
     * Does the same for the menu's own phrases, some of which are in Latin letters. There, "band" means "बंद", and isn't a word that only
     * one page has.
     */
    writtenMeaning: (word: string, from: Map<string, string>): string =>
      (from === meanings && !meaningIn(word, from) && soundsLike(word)) || meaningOf(word, from),

    /** Returns the words of a text that say what the user is looking for, or all if none does. */
    tellingWords(text: string): string[] {
      const words = wordsOf(text);
      const telling = words.filter((word) => !small.has(word) || meaningIn(word, meanings));
      return telling.length ? telling : words;
    },
  };
}

/** True if one letter of a word was mistyped, left out or added, or if two were swapped. */
export function isSlip(typed: string, word: string): boolean {
  if (Math.abs(typed.length - word.length) > 1) return false;
  const at = [...typed, ""].findIndex((letter, place) => letter !== word[place]);
  const [rest, expected] = [typed.slice(at), word.slice(at)];
  if (rest.replace(/^(.)(.)/, "$2$1") === expected) return true;
  // A short word with one other letter is another word: "exist" isn't "exit". In Indian scripts, letters are syllables, so even short words
  // count.
  const isLong = word.length > 4 || /[\u0900-\u097f]/.test(word);
  return isLong && (rest.slice(1) === expected || [rest, rest.slice(1)].includes(expected.slice(1)));
}
