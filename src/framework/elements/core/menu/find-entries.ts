import { byEar } from "@/base-models/by-ear";
import { inEnglish } from "@/resources/bundle";
import { nls } from "@/resources/nls/menu";
import type { menuEntriesOf } from "./menu-item";
import { abbreviations, otherWords, searchTexts } from "./other-words";

type Entry = ReturnType<typeof menuEntriesOf>[number];

/** By what an entry is found in one language: its name, those of the groups that lead to it, and what people call it. */
interface Said {
  name: string;
  groups: string[];
  called: string;
}

/** An entry of the menu, and by what it is found. */
interface Findable extends Entry {
  own: Said;
  /** Many type it on a Latin keyboard, whatever they read. */
  english: Said;
}

/** The menu's abbreviations by how people write them: "यूपीआई" or "यू पी आई" for "UPI". */
const inLatin = new Map(
  Object.entries(abbreviations).flatMap(([latin, own]) => own.split(",").map((one) => [byEar(one).replaceAll(" ", ""), latin])),
);
const spelt = [...inLatin.keys()].map((one) => [...one].join("[ .]*")).join("|");
const abbreviated = new RegExp(`(?<![\\p{L}\\p{M}])(?:${spelt})(?![\\p{L}\\p{M}])`, "gu");

const heard = (text: string) => byEar(text).replace(abbreviated, (found) => inLatin.get(found.replace(/[ .]/g, "")) ?? found);

/** Vowels that stand at a letter are a part of its word. */
const wordsOf = (text: string) => text.split(/[^\p{L}\p{M}\p{N}]+/u).filter(Boolean);

const englishLabels: Record<string, string> = inEnglish<typeof nls>("menu").menu.groups;
const englishWords = inEnglish<typeof otherWords>("menu-other-words");

const small = new Set([searchTexts, inEnglish<typeof searchTexts>("menu-search")].flatMap((texts) => wordsOf(heard(texts.small))));

const tellingWords = (text: string) => wordsOf(text).filter((word) => !small.has(word));

/** "Goals" are under "Goal", "spending" under "Spend", a "beneficiary" is under "Beneficiaries". */
const stemOf = (word: string) => (word.length > 4 ? word.replace(/(ing|ed|(?<=\w{5})(ies|y)|s)$/, "") : word);

/** "pay" isn't meant by those who look for payments, while "recei" is on its way to "receipt". */
const meant = (word: string, stem: string) => word === stem || (stem.length > 3 && word.startsWith(stem));

const isAbout = ({ name, groups, called }: Said, stem: string) =>
  wordsOf([name, ...groups, called].join(" ")).some((word) => meant(word, stem));

/** The better an entry fits, the lower. */
function rank(query: string, { name, groups, called }: Said): number {
  const place = [...groups, name].join(" ");
  // Only where a word begins: "charges" isn't meant by "recharge".
  const words = wordsOf(query).join(" ");
  const begins = (text: string) => !!words && ` ${wordsOf(text).join(" ")}`.includes(` ${words}`);
  const wanted = tellingWords(query).map(stemOf);
  const all = (fits: (stem: string) => boolean) => wanted.length > 0 && wanted.every(fits);
  const isGroup = groups.includes(query);
  if (name === query || called === query) return isGroup ? -1 : name === query ? 0 : 0.5;
  if (wanted.length > 1 && `${tellingWords(name).map(stemOf)}` === `${wanted}`) return 0.5;
  // begins so, is called so by people, or stands in the group of this name
  if (name.startsWith(query) || isGroup || all((stem) => wordsOf(called).some((word) => meant(word, stem)))) return 1;
  if (begins(name)) return 2;
  if (begins(place) || all((stem) => wordsOf(place).some((word) => word.startsWith(stem)))) return 4;
  return all((stem) => wordsOf(`${place} ${called}`).some((word) => word.startsWith(stem))) ? 5 : 6;
}

/** How much an entry is one that people ask for: in just these words, first of all in those that stand first, in words of their own, or not. */
function scoreOf(query: string, { called }: Said): number {
  if (!called) return 2;
  const words = wordsOf(called);
  const places = tellingWords(query).map((word) => words.indexOf(word));
  return places.includes(-1) ? 1 : Math.max(0, ...places) / words.length;
}

/** The entries that fit, the best first. */
function fitting(query: string, all: Findable[]): Findable[] {
  // All that stands in a group goes before what is only called like it.
  const placeOf = (said: Said) => Math.min(rank(query, said), said.groups.includes(query) ? -0.5 : 6);
  const wanted = tellingWords(query).map(stemOf);
  const isEnglish = (said: Said) => wanted.length > 0 && wanted.every((stem) => isAbout(said, stem));
  return all
    .map((entry) => {
      const own = { entry, at: placeOf(entry.own), asked: scoreOf(query, entry.own) };
      const at = isEnglish(entry.english) ? placeOf(entry.english) + 0.5 : 6;
      return at < own.at ? { entry, at, asked: scoreOf(query, entry.english) } : own;
    })
    .filter(({ at }) => at < 6)
    .sort((a, b) => a.at - b.at || a.asked - b.asked)
    .map(({ entry }) => entry);
}

/** Where nothing is about all that was typed: what is about some of it. The fewer entries a word has, the more it tells. */
function closest(query: string, all: Findable[]): Findable[] {
  const weights = new Map<Findable, number>();
  const known = tellingWords(query).filter((word) => {
    const found = word.length > 1 ? all.filter(({ own, english }) => [own, english].some((said) => isAbout(said, stemOf(word)))) : [];
    for (const entry of found) weights.set(entry, (weights.get(entry) ?? 0) + 1 / found.length);
    return found.length;
  });
  // Of those that are about as much, the one that fits the words best.
  const best = known.flatMap((word) => fitting(word, all));
  return [...weights].sort(([a, x], [b, y]) => y - x || best.indexOf(a) - best.indexOf(b)).map(([entry]) => entry);
}

/** Makes entries of the menu ready to be found. */
export function findable(entries: Entry[]): Findable[] {
  const allGroups = new Set(entries.flatMap(({ way }) => way.map(({ name }) => name)));
  const saidBy = (labels: Record<string, string>, words: typeof otherWords) => {
    const label = (name: string) => heard(labels[name] ?? name);
    const groupNames = new Set([...allGroups].map(label));
    return ({ item, way }: Entry): Said => {
      const name = label(item.name);
      const groups = way.map((group) => label(group.name));
      // Who looks for term deposits means the group, not the nominees of term deposits.
      const isElsewhere = groupNames.has(name) && !groups.includes(name);
      return { name: isElsewhere ? `${groups.at(-1)} ${name}` : name, groups, called: heard(words[item.name] ?? "") };
    };
  };
  const own = saidBy(nls.menu.groups, otherWords);
  const english = saidBy(englishLabels, englishWords);
  return entries.map((entry) => ({ ...entry, own: own(entry), english: english(entry) }));
}

/** Whether a query says all of an entry's name, or all that people call it. */
const isWhole = (query: string, { name, called }: Said) =>
  [name, ...called.split(",")].some((words) => `${tellingWords(words)}` === `${tellingWords(query)}`);

/** Whether somebody is about to have typed all of it: "logou". */
const isBegun = (query: string, { name, called }: Said) =>
  query.length > 4 && [name, ...called.split(",")].some((words) => words.trim().startsWith(query));

/** Whether one letter of a word was mistyped, left out or added, or two changed places. */
function isSlip(typed: string, word: string): boolean {
  const at = [...typed].findIndex((letter, place) => letter !== word[place]);
  const [rest, expected] = [typed.slice(at), word.slice(at)];
  if (rest.replace(/^(.)(.)/, "$2$1") === expected) return true;
  // A short word with another letter is another word, "exist" isn't "exit", unless letters are syllables, as in India.
  const isLong = word.length > 4 || /[\u0900-\u097f]/.test(word);
  return isLong && (rest.slice(1) === expected || [rest, rest.slice(1)].includes(expected.slice(1)));
}

/** A query with the menu's words for those that it doesn't know: "benificiary" is mistyped, "లబ్ధిదారుడిని" has an ending of its own. */
function corrected(query: string, all: Findable[]): string {
  const said = all.flatMap(({ own, english }) => [own, english]).flatMap(({ name, called }) => wordsOf(`${name} ${called}`));
  const known = [...new Set(said)].filter((word) => word.length > 3).sort((a, b) => b.length - a.length);
  const isKnown = (word: string) => word.length < 4 || known.some((one) => one.startsWith(stemOf(word)));
  const meant = (word: string) => known.find((one) => isSlip(word, one)) ?? known.find((one) => word.startsWith(one)) ?? word;
  return tellingWords(query)
    .map((word) => (isKnown(word) ? word : meant(word)))
    .join(" ");
}

/** All but "Logout", which signs out at once, unless it is all that is asked for: "sign" may mean a signatory, "out" an outward remittance. */
const safeFor = (query: string, all: Findable[]) =>
  all.filter(({ item, own, english }) => item.name !== "logout" || isWhole(query, own) || isWhole(query, english));

/** What is about all that somebody asks for, or is called as he begins to say. */
function aboutAll(query: string, all: Findable[]): Findable[] {
  const found = fitting(query, safeFor(query, all));
  return found.length ? found : all.filter(({ own, english }) => isBegun(query, own) || isBegun(query, english));
}

/** What somebody may mean by what he types, the likeliest first. */
export function findEntries(typed: string, all: Findable[]): Findable[] {
  const query = heard(typed.trim());
  if (!query) return all;
  const found = aboutAll(query, all);
  if (found.length) return found;
  const better = corrected(query, all);
  const foundSo = aboutAll(better, all);
  return foundSo.length ? foundSo : closest(better, safeFor(better, all));
}
