import { inEnglish } from "@/resources/bundle";
import { nls } from "@/resources/nls/menu";
import type { menuEntriesOf } from "./menu-item";
import { oftenSought, searchTexts } from "./other-words";
import { english, isSlip, meaningOf, meanings, soundsLike, tellingWords } from "./words";

type Entry = ReturnType<typeof menuEntriesOf>[number];

const own: Record<string, string> = nls.menu.groups;
const inEnglishToo: Record<string, string> = inEnglish<typeof nls>("menu").menu.groups;

/** An entry of the menu, what it and its groups are called and looked for, and how much each word tells of it. */
interface Findable {
  entry: Entry;
  labels: string[];
  names: string[][];
  words: Map<string, number>;
}

/** These only tell apart what is about the same thing: "new" and "want", "everybody", "my son". */
const vague = new Set(["all", "new", "person", "somebody"]);

const sum = (parts: number[]) => parts.reduce((total, part) => total + part, 0);

const labelsOf = (name: string) => [own[name], inEnglishToo[name]].map((label = "") => label.toLowerCase());

function findable(entry: Entry): Findable {
  const words = new Map<string, number>();
  const add = (text = "", from = meanings, weight = 1) => {
    const said = tellingWords(text).map((word) => meaningOf(word, from));
    for (const word of said) words.set(word, Math.max(words.get(word) ?? 0, weight));
    return said;
  };
  const { name } = entry.item;
  const asked = oftenSought[name]?.split(",") ?? [];
  const names = [add(own[name]), add(inEnglishToo[name], english), ...asked.map((text) => add(text, english))];
  for (const group of entry.way) {
    add(own[group.name], meanings, 0.6);
    add(inEnglishToo[group.name], english, 0.6);
  }
  return { entry, labels: labelsOf(name), names, words };
}

const bare = (text: string) => tellingWords(text).join(" ");

/**
 * "Logout" signs out at once. So it is for those who ask for just that, or are about to finish its last word: "sign" may mean a signatory,
 * and who types "fermer" closes more than his session.
 */
function asksToLeave(typed: string): boolean {
  const ways = [own.logout!, inEnglishToo.logout!, searchTexts.logout, inEnglish<typeof searchTexts>("menu-search").logout]
    .join()
    .split(",");
  const words = bare(typed);
  const isNearly = (way: string) => (way.startsWith(words) && !way.includes(" ", words.length)) || isSlip(words, way);
  return ways.map(bare).some((way) => way === words || (words.length > 4 && isNearly(way)));
}

/** What finds the entries that somebody may mean by what he types, the likeliest first. */
export function finder(entries: Entry[]): (typed: string) => Entry[] {
  const all = entries.filter(({ item }) => item.name !== "logout").map(findable);
  const groups = new Set(entries.flatMap(({ way }) => way.flatMap(({ name }) => labelsOf(name))));
  /** "Term Deposits" are a group to who types that, not the nominees of term deposits. */
  const saysTooLittle = ({ item, way }: Entry) =>
    !!item.group || labelsOf(item.name).some((label) => groups.has(label) && !way.some(({ name }) => labelsOf(name).includes(label)));
  /** How much there is about a word. */
  const amounts = new Map<string, number>();
  for (const { words } of all) for (const [word, weight] of words) amounts.set(word, (amounts.get(word) ?? 0) + weight);
  const spellings = [...meanings, ...[...amounts.keys()].map((word): [string, string] => [word, word])].filter(([, meaning]) =>
    amounts.has(meaning),
  );

  /** What a word may stand for. One that isn't known may be begun, mistyped, or have an ending of its own. */
  function meant(word: string, isLast: boolean): string[] {
    const meaning = meaningOf(word);
    if (amounts.has(meaning)) return [meaning];
    const begun = isLast || word.length > 3 ? spellings.filter(([one]) => one.startsWith(word)) : [];
    if (begun.length) return begun.map(([, one]) => one);
    const said = soundsLike(word);
    if (said && amounts.has(said)) return [said];
    const long = spellings.filter(([one]) => one.length > 3);
    const near = (word.length > 3 && long.find(([one]) => isSlip(word, one))) || long.find(([one]) => word.startsWith(one));
    if (near) return [near[1]];
    // Outside of Latin letters a noun has many endings, and the menu has one of them.
    for (let end = word.length - 1; /[^a-z\d]/.test(word) && end > 4; end--) {
      const alike = spellings.find(([one]) => one.startsWith(word.slice(0, end)));
      if (alike) return [alike[1]];
    }
    return [];
  }

  return (typed) => {
    if (!typed.trim()) return entries;
    const asked = tellingWords(typed).map((word, at, { length }) => meant(word, at === length - 1).join());
    const wanted = [...new Set(asked)].filter(Boolean).map((one) => one.split(","));
    const begun = typed.trim().toLowerCase();
    const isUnfinished = (wanted.at(-1)?.length ?? 0) > 1;
    const isVague = (one: string[]) => one.every((word) => vague.has(word));
    // The less there is about a word, the more it tells.
    const weights = wanted.map((one) => (isVague(one) ? 0.1 : Math.log(1 + all.length / sum(one.map((word) => amounts.get(word)!)))));
    const found = all
      .map(({ entry, labels, names, words }) => {
        const told = wanted.map((one, at) => weights[at]! * Math.max(...one.map((word) => words.get(word) ?? 0)));
        // Of those about as much, the one that is called by all of it, and just so, by what people look for rather than by its label.
        const called = names.map((name, at) => {
          const said = name.filter((word) => wanted.some((one) => one.includes(word))).length;
          const elsewhere = sum(told.filter((_, one) => !wanted[one]!.some((word) => name.includes(word))));
          return said && said / name.length - elsewhere / 10 - (at < 2 ? 5 : at - 2) / 100;
        });
        // Whose label was typed is first, then whose label goes on so: "cheque st".
        const isLabel = labels.includes(begun) && !saysTooLittle(entry);
        const goesOn = isUnfinished && labels.some((label) => label.startsWith(begun));
        const isWhole = told.every((one, at) => one || isVague(wanted[at]!));
        return { entry, isWhole, place: isLabel ? 0 : goesOn ? 1 : 2, score: sum(told) && sum(told) + Math.max(...called) };
      })
      .filter(({ score }) => score)
      .sort((a, b) => a.place - b.place || b.score - a.score);
    return [
      ...entries.filter(({ item }) => item.name === "logout" && asksToLeave(typed)),
      // Whoever finds what is about all that he typed doesn't look for what is about a part of it.
      ...found.filter(({ isWhole }) => isWhole || !found[0]!.isWhole).map(({ entry }) => entry),
    ];
  };
}
