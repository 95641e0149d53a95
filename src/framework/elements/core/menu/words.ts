import { normalizeSpelling } from "@/base-models/normalize-spelling";
import { inEnglish } from "@/resources/bundle";
import type { otherWords, searchTexts } from "./other-words";

/** What people say in a language. */
export interface Said {
  "menu-other-words": typeof otherWords;
  "menu-search": Pick<typeof searchTexts, "small">;
}

/** By the longest beginning of a word that is known, since it may have any ending. Those of English are short. */
function meaningIn(word: string, from: Map<string, string>): string | undefined {
  const shortest = Math.max(3, /[^a-z]/.test(word) ? 0 : word.length - 4);
  for (let end = word.length; end === word.length || end >= shortest; end--) {
    const meaning = from.get(word.slice(0, end));
    if (meaning) return meaning;
  }
}

/** Letters of India's languages, and of a Latin keyboard, that people write for each other. */
const written = "कखगघङचछजझञटठडढणतथदधनऩपफबभमयरऱलळऴवशसहअआइएिेउओुोंeowzqf";
const spoken = "kkggnccjjnttddnttddnnppbbmyrrlllvsshaaiiiiuuuuniuvjkp";

/** How a word sounds, without what each writes as he likes: "todna" and "तोड़ना", "paise" and "पैसे". */
const sound = (word: string) =>
  word
    .replace(/(?<=[bcdgjkpst])h+/g, "")
    .replace(/./g, (letter) => spoken[written.indexOf(letter)] ?? letter)
    .replace(/(?<!^)a|[^a-z]/g, "")
    .replace(/m(?=[pb])/g, "n")
    .replace(/n(?=m)/g, "")
    .replace(/(.)\1+/g, "$1");

/** How the words of a language are understood, and those of English, which many type whatever they read. */
export function speech(said: Said) {
  /** Vowels that stand at a letter are a part of its word. Which amount it is tells nothing. */
  const wordsOf = (text: string) =>
    normalizeSpelling(text)
      .replace(/n['’]t\b/g, "nt")
      .split(/[^\p{L}\p{M}\p{N}]+/u)
      .filter(Boolean)
      .map((word) => word.replace(/^\p{N}+$/u, "1"));

  /** What words stand for, by how they are said: "stolen" is "lost". The first that names a word has it. */
  const meaningsOf = (words: Record<string, string>): [string, string][] =>
    Object.entries(words)
      .flatMap(([meaning, own]) => wordsOf(own).map((word): [string, string] => [word, meaning]))
      .reverse();

  const english = new Map(meaningsOf(inEnglish<typeof otherWords>("menu-other-words")));

  const meanings = new Map([...english, ...meaningsOf(said["menu-other-words"])]);

  const small = new Set([said["menu-search"], inEnglish<typeof searchTexts>("menu-search")].flatMap((texts) => wordsOf(texts.small)));

  const sounds = new Map([...meanings].filter(([word]) => /[क-ह]/.test(word)).map(([word, meaning]) => [sound(word), meaning]));

  /** What a word of one of India's languages stands for that is typed on a Latin keyboard. */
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

  /** What a word stands for: what people call it, or itself without its English ending. */
  const meaningOf = (word: string, from = meanings): string =>
    meaningIn(word, from) ?? (word.length > 4 ? word.replace(/(ing|ed|(?<=\w{5})(ies|y)|s)$/, "") : word);

  return {
    english,
    meanings,
    soundsLike,
    meaningOf,
    wordsOf,
    isKnown: (word: string): boolean => small.has(word) || meanings.has(word),
    /** It may be a known word with an ending, or on a Latin keyboard. */
    resembles: (word: string): boolean => !!meaningIn(word, meanings) || !!soundsLike(word),

    /** The same in the menu's own phrases, some of which are written on a Latin keyboard: "band" is "बंद", not a word that only its page has. */
    writtenMeaning: (word: string, from: Map<string, string>): string =>
      (from === meanings && !meaningIn(word, from) && soundsLike(word)) || meaningOf(word, from),

    /** The words of a text that tell what is looked for, or all if none does. */
    tellingWords(text: string): string[] {
      const words = wordsOf(text);
      const telling = words.filter((word) => !small.has(word) || meaningIn(word, meanings));
      return telling.length ? telling : words;
    },
  };
}

/** Whether one letter of a word was mistyped, left out or added, or two changed places. */
export function isSlip(typed: string, word: string): boolean {
  if (Math.abs(typed.length - word.length) > 1) return false;
  const at = [...typed, ""].findIndex((letter, place) => letter !== word[place]);
  const [rest, expected] = [typed.slice(at), word.slice(at)];
  if (rest.replace(/^(.)(.)/, "$2$1") === expected) return true;
  // A short word with another letter is another word, "exist" isn't "exit", unless letters are syllables, as in India.
  const isLong = word.length > 4 || /[\u0900-\u097f]/.test(word);
  return isLong && (rest.slice(1) === expected || [rest, rest.slice(1)].includes(expected.slice(1)));
}
