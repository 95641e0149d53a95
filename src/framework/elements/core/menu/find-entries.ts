import type { UserSegment } from "@/records/users";
import { inEnglish } from "@/resources/bundle";
import { type Language, ownLanguage, shareUnderstood } from "./languages";
import type { menuEntriesOf } from "./menu-item";
import { menuHints, searchTexts } from "./other-words";
import { isSlip } from "./words";

type Entry = ReturnType<typeof menuEntriesOf>[number];
export const hintOf = ({ name }: Entry["item"]): string | undefined => menuHints[name];

export { otherLanguages } from "./languages";

export const nothingFound = searchTexts.nothing;

const sum = (parts: number[]) => parts.reduce((total, part) => total + part, 0);

/** A phrase that stands for an entry, as words, and how much it counts. With `isOthers`, it rather stands for another entry. */
interface Name {
  words: string[];
  counts: number;
  isOthers?: boolean;
}

/** Returns everything that each entry is called: its label, the label with those of its groups, and what people type for it. */
function namesOf(entries: Entry[], segment: UserSegment, language: Language): Map<string, Name[]> {
  const { english, labelsOf, meanings, tables, tellingWords, writtenMeaning } = language;
  const said = (text: string, from: Map<string, string>, counts = 1): Name => ({
    words: [...new Set(tellingWords(text).map((word) => writtenMeaning(word, from)))],
    counts,
  });
  const names = new Map(
    entries.map(({ item, way }) => {
      const labels = [item, ...way].map(({ name }) => labelsOf(name));
      return [
        item.name,
        [meanings, english].flatMap((from, at) =>
          [1, 9].map((to) =>
            said(
              labels
                .slice(0, to)
                .map((one) => one[at])
                .join(" "),
              from,
            ),
          ),
        ),
      ];
    }),
  );
  const add = (users: UserSegment, counts: number) => {
    const taken = new Set([...names.values()].flat().map(({ words }) => words.join()));
    for (const [table, from] of tables) {
      const lines = (table.split(`[${users}]\n`)[1] ?? "").split("\n\n", 1).flatMap((part) => part.trim().split("\n"));
      for (const [pages = "", texts = ""] of lines.map((line) => line.split(": "))) {
        const asked = texts.split(", ").map((text) => said(text, from, counts));
        const [page, ...others] = pages.split(" ").filter((one) => names.has(one));
        if (page) names.get(page)!.push(...asked.filter(({ words }) => counts === 1 || !taken.has(words.join())));
        if (counts === 1)
          for (const other of others) names.get(other)!.push(...asked.map(({ words }) => ({ words, counts: 0.2, isOthers: true })));
      }
    }
  };
  add(segment, 1);
  // Companies have most of the customers' pages, too, but mean their own pages by the same words. So the customers' phrases count less.
  if (segment === "CORP") add("RETAIL", 0.2);
  return names;
}

const bare = (text: string) => ownLanguage.tellingWords(text).join(" ");

/**
 * True if the user has typed a phrase for logging out, except for a slip or the end of its last word. As the entry logs out at once, it
 * must not appear for less: "sign" may mean a signatory, and "fermer" isn't only said of sessions.
 */
function asksToLeave(typed: string): boolean {
  const ways = [...ownLanguage.labelsOf("logout"), searchTexts.logout, inEnglish<typeof searchTexts>("menu-search").logout]
    .join()
    .split(",");
  const words = bare(typed);
  const isNearly = (way: string) => (way.startsWith(words) && !way.includes(" ", words.length)) || isSlip(words, way);
  return ways.map(bare).some((way) => way === words || (words.length > 4 && isNearly(way)));
}

/** Returns a function that finds the entries that a text in one language may mean. */
function finderIn(language: Language, entries: Entry[], segment: UserSegment) {
  const { labelsOf, meaningOf, meanings, soundsLike, tables, tellingWords } = language;
  const all = entries.filter(({ item }) => item.name !== "logout");
  const called = namesOf(all, segment, language);
  const groups = new Set(entries.flatMap(({ way }) => way.flatMap(({ name }) => labelsOf(name))));
  const lines = tables.flatMap(([table]) => table.split("\n").map((line) => line.split(": ")));
  const meansOther = (label: string, name: string) =>
    lines.some(([pages = "", texts = ""]) => texts.split(", ").includes(label) && !pages.split(" ").includes(name));
  /**
   * True if a label mostly means something else. "Term Deposits" stands for the group, not for the nominees of term deposits, and "Account
   * Details" doesn't stand for those of shares.
   */
  const saysTooLittle = (label: string, { item, way }: Entry) =>
    meansOther(label, item.name) || (groups.has(label) && !way.some(({ name }) => labelsOf(name).includes(label)));
  /** For each word, how often it occurs in the phrases of each menu entry that contains it. */
  const uses = new Map<string, number[]>();
  for (const words of [...called.values()].map((names) => names.flatMap((name) => name.words)))
    for (const word of new Set(words)) uses.set(word, [...(uses.get(word) ?? []), words.filter((one) => one === word).length]);
  /**
   * For each word, the number of entries that it's spread over. Entries for which it's rarely used count less. The fewer there are, the
   * more the word says.
   */
  const amounts = new Map([...uses].map(([word, times]) => [word, sum(times) ** 2 / sum(times.map((one) => one ** 2))]));
  const telling = (words: string[]) => Math.log(1 + all.length / sum(words.map((word) => amounts.get(word)!)));
  const tellingOf = (words: string[][]) => Math.hypot(...words.map(telling));
  const toFind = all.map((entry) => {
    const names = called.get(entry.item.name)!.map((name) => ({ ...name, tells: tellingOf(name.words.map((word) => [word])) }));
    return { entry, labels: labelsOf(entry.item.name), names };
  });
  const spellings = [...meanings, ...[...amounts.keys()].map((word): [string, string] => [word, word])].filter(([, meaning]) =>
    amounts.has(meaning),
  );

  /** Returns what a word may stand for. An unknown word may be unfinished, misspelt or have another ending. */
  function meant(word: string, isLast: boolean): string[] {
    const meaning = meaningOf(word);
    if (amounts.has(meaning)) return [meaning];
    const unfinished = isLast || word.length > 3 ? spellings.filter(([one]) => one.startsWith(word)) : [];
    if (unfinished.length) return unfinished.map(([, one]) => one);
    const said = soundsLike(word);
    if (said && amounts.has(said)) return [said];
    const long = spellings.filter(([one]) => one.length > 3);
    const near = (word.length > 3 && long.find(([one]) => isSlip(word, one))) || long.find(([one]) => word.startsWith(one));
    if (near) return [near[1]];
    // In languages with other scripts, nouns have many endings, and the menu contains only one of them.
    for (let end = word.length - 1; /[^a-z\d]/.test(word) && end > 4; end--) {
      const alike = spellings.find(([one]) => one.startsWith(word.slice(0, end)));
      if (alike) return [alike[1]];
    }
    return [];
  }

  return (typed: string): Entry[] => {
    const asked = tellingWords(typed).map((word, at, { length }) => meant(word, at === length - 1).join());
    const wanted = [...new Set(asked)].filter(Boolean).map((one) => one.split(","));
    const text = typed.trim().toLowerCase();
    const isSection = (name: string) =>
      labelsOf(name).some((label) => label === text || (text.includes(" ") && label.startsWith(`${text} `)));
    /**
     * True if the entry is a section's home, i.e. its first entry, and the user has typed the section's label or at least its first two
     * words. False if that text stands for other pages.
     */
    const isHome = ({ item, way }: Entry) =>
      item.type === "MODULE" &&
      !meansOther(text, item.name) &&
      way.slice(-1).some(({ name, submenus }) => submenus?.[0] === item && isSection(name));
    const isUnfinished = (wanted.at(-1)?.length ?? 0) > 1;
    const tells = tellingOf(wanted);
    const found = toFind
      .map(({ entry, labels, names }) => {
        const shared = names.map(({ words }) => wanted.filter((one) => one.some((word) => words.includes(word))));
        // `near` says how similar the entry's closest phrase is to the text; 1 means equal. `said` says how much of the text the entry's
        // phrases contain, and how often.
        const near = Math.max(
          ...names.map((name, at) => ((name.isOthers ? 0.99 : 1) * tellingOf(shared[at]!) ** 2) / (tells * name.tells || 1)),
        );
        const often = wanted.map((one) => sum(names.map(({ counts }, at) => (shared[at]!.includes(one) ? counts : 0))));
        const said = sum(wanted.map((one, at) => (telling(one) * often[at]!) / (1 + often[at]!))) / sum(wanted.map(telling));
        // The entry whose label was typed comes first, then those with exactly this phrase, or whose label starts with the text, as in
        // "cheque st".
        const isLabel = isHome(entry) || (labels.includes(text) && !saysTooLittle(text, entry));
        const goesOn = isUnfinished && labels.some((label) => label.startsWith(text));
        return { entry, place: isLabel ? 0 : goesOn || near > 0.999 ? 1 : 2, score: near && near + 2 * said };
      })
      .filter(({ score }) => score)
      .sort((a, b) => a.place - b.place || b.score - a.score);
    return [
      ...entries.filter(({ item }) => item.name === "logout" && asksToLeave(typed)),
      // Leaves out entries that match the text much less than the best one.
      ...found.filter(({ score }) => score > found[0]!.score * 0.65).map(({ entry }) => entry),
    ];
  };
}

/**
 * Returns a function that finds the entries that a text may mean, the most likely first. The text is read in the page's language, unless
 * another one clearly fits better. If the other languages haven't loaded yet and may be needed, the function returns undefined.
 */
export function finder(entries: Entry[], segment: UserSegment, others?: Language[]): (typed: string) => Entry[] | undefined {
  const finders = new Map<Language, (typed: string) => Entry[]>();
  const find = (language: Language, typed: string) => {
    const inIt = finders.get(language) ?? finderIn(language, entries, segment);
    finders.set(language, inIt);
    return inIt(typed);
  };
  return (typed) => {
    if (!typed.trim()) return entries;
    const share = shareUnderstood(ownLanguage, typed);
    if (share === 1) return find(ownLanguage, typed);
    const able = others?.filter(({ isWritten }) => isWritten(typed)).map((other) => ({ other, share: shareUnderstood(other, typed) }));
    const best = able?.sort((a, b) => b.share - a.share)[0];
    const found = best && best.share > share + 0.15 ? find(best.other, typed) : [];
    return others && (found.length ? found : find(ownLanguage, typed));
  };
}
