import { inEnglish } from "@/resources/bundle";
import { nls } from "@/resources/nls/menu";
import { otherWords, searchTexts } from "./other-words";
import englishTable from "./typed/en.txt?raw";
import { isSlip, type Said, speech } from "./words";

/** The labels of the menu's entries and groups, by their names. */
type Labels = Record<string, string>;

const englishLabels: Labels = inEnglish<typeof nls>("menu").menu.groups;

/** The phrases that people type for the pages, by language. */
const tables = import.meta.glob<string>(["./typed/*.txt", "!./typed/en.txt"], { query: "?raw", import: "default" });
const words = import.meta.glob<Said>("/src/resources/translations/*/menu-search.json", { import: "default" });

const tableIn = async (code: string) => (await tables[`./typed/${code}.txt`]?.()) ?? "";

/** Returns what the search knows about a language. Users may also type English in it. */
function language(code: string, said: Said, table: string, labels = englishLabels) {
  const own = speech(said);
  const script = new Intl.Locale(code).maximize().script;
  return {
    ...own,
    tables: [
      [englishTable, own.english],
      [table, own.meanings],
    ] as const,
    labelsOf: (name: string) => [labels[name], englishLabels[name]].map((label = "") => label.toLowerCase()),
    /** All words in the phrases and labels of this language. */
    spelt: [...new Set(own.wordsOf([table, ...Object.values(labels)].join(" ")))],
    isWritten: (text: string) => new RegExp(`^[\\p{Script=${script}}\\p{Script=Latin}\\P{L}]*$`, "u").test(text),
  };
}
export type Language = ReturnType<typeof language>;

const [code = "en"] = document.documentElement.lang.split("-");

/** The page's language. */
export const ownLanguage = language(
  code,
  { "menu-other-words": otherWords, "menu-search": searchTexts },
  await tableIn(code).catch(() => ""),
  nls.menu.groups,
);

/** Loads the other languages. Many users read English, but think in another language. */
export const otherLanguages = (): Promise<Language[]> =>
  Promise.all(
    Object.entries(words).flatMap(([file, read]) => {
      const other = file.split("/").at(-2)!;
      return other === code ? [] : Promise.all([read(), tableIn(other)]).then(([said, table]) => language(other, said, table));
    }),
  );

const english = [...new Set(ownLanguage.wordsOf([englishTable, ...Object.values(englishLabels)].join(" ")))];

/** Returns how much of a text is in a language, or in English, from 0 to 1. Words that only resemble a known one count half. */
export function shareUnderstood({ wordsOf, isKnown, resembles, spelt }: Language, typed: string): number {
  const words = wordsOf(typed);
  const isSpelt = (test: (one: string) => boolean) => [spelt, english].some((all) => all.some(test));
  const counts = words.map((word, at) => {
    if (isKnown(word) || spelt.includes(word) || english.includes(word)) return 1;
    if (at === words.length - 1 && isSpelt((one) => one.startsWith(word))) return 1; // it is still being typed
    return resembles(word) || (word.length > 3 && isSpelt((one) => one.length > 3 && isSlip(word, one))) ? 0.5 : 0;
  });
  return counts.reduce<number>((total, one) => total + one, 0) / (words.length || 1);
}
