import type { InWords } from "./in-words";

interface Language {
  /** The words for crore, lakh, thousand and hundred. */
  scales: string;
  /** The words for one rupee, several rupees, one paisa and several paise. */
  money: string;
  only: string;
  /**
   * Replacements by pattern, for words that change next to each other. The parts of a number are separated by "_": five lakh_seventy one
   * thousand_eight hundred_thirty seven rupees. Spelling mistakes of the library are corrected here, too.
   */
  joined: Record<string, string>;
}

const sizes = [1e7, 1e5, 1e3, 100];

/** Counts in lakhs and crores, also above a hundred crores. The words below a hundred follow no rule, so they come from a library. */
export function indian(toWords: (number: number) => string, { scales, money, only, joined }: Language): InWords {
  const names = scales.split(" ");
  const [rupee, rupees, paisa, paise] = money.split(" ");
  const rules = Object.entries(joined).map(([pattern, words]) => [new RegExp(pattern, "g"), words] as const);

  const say = (number: number, noun = ""): string => {
    let rest = number;
    const parts = sizes.flatMap((size, at) => {
      const count = Math.floor(rest / size);
      rest %= size;
      return count ? `${count < 100 ? toWords(count) : say(count)} ${names[at]}` : [];
    });
    if (rest || !number) parts.push(toWords(rest));
    const words = `${parts.join("_")} ${noun}`.trim();
    return rules.reduce((said, [pattern, other]) => said.replace(pattern, other), words).replaceAll("_", " ");
  };

  const nouns = { rupees: [rupee, rupees], paise: [paisa, paise] };
  return { counted: (number, noun) => say(number, noun && nouns[noun][number === 1 ? 0 : 1]), and: " ", only: ` ${only}` };
}
