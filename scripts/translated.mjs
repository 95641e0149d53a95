import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { filesIn } from "./sources.mjs";

/** @typedef {import("./english.mjs").Texts} Texts */
/** @typedef {import("./english.mjs").Bundle} Bundle */

export const folder = "src/resources/translations";

/** Families of screens of the bank's staff, who work in English. */
const staff = new Set(
  `access-point access-point-group api-builder api-test application-message authentication biller-maintenance brimdigital clari5
  configurations customer-preference dashboard-template digiSignadmin dummy-merchant-page entitlements financial-limits
  forex-deal-settings location-maintenance mailers merchant network-suggestion oauth origination-maintenance password-policy pin-mailer
  relationship-mapping relationship-matrix role-transaction-mapping segments spend-analysis system-configuration system-rules tasks
  theme-config transaction-aspects transaction-group user-print-information user-profile-maintenance
  user-segments-product usergroup-subject-map`.split(/\s+/),
);

/** Bundles from these families that customers read, too: they design their home page, choose a theme and view their limits. */
const customers = new Set(
  `custom-layout dashboard-create dashboard-types design-dashboard design-dashboard-component-input design-dashboard-component-name
  financial-limits preview-brand view-dashboard-design`.split(/\s+/),
);

export const isForStaff = (/** @type {Bundle} */ { name, file }) =>
  name === "help-desk-bar" || (!customers.has(name) && staff.has(/(?:^|\/)components\/([^/]+)/.exec(file)?.[1] ?? ""));

/** The files of a language's texts. */
export function filesOf(/** @type {string} */ language) {
  const place = `${folder}/${language}`;
  return existsSync(place) ? filesIn(place).filter((file) => file.endsWith(".json")) : [];
}

/** A language's texts, by file below its folder. */
const translationsIn = (/** @type {string} */ language) =>
  new Map(
    filesOf(language).map((file) => [
      file.slice(`${folder}/${language}/`.length),
      /** @type {Record<string, Texts>} */ (JSON.parse(readFileSync(file, "utf8"))),
    ]),
  );

/** All texts of a language, by bundle. @returns {Record<string, Texts>} */
export const textsIn = (/** @type {string} */ language) => Object.assign({}, ...translationsIn(language).values());

/** The file for each bundle's translation: the one that other languages use, or else that of the bundle's family. */
export function placesOf(/** @type {Bundle[]} */ bundles) {
  const kept = new Map(
    readdirSync(folder)
      .flatMap((language) => [...translationsIn(language)])
      .flatMap(([file, own]) => Object.keys(own).map((name) => [name, file])),
  );
  const familyOf = (/** @type {string} */ file) => /(?:^|\/)components\/((?:widgets\/)?[^/]+)\//.exec(file)?.[1] ?? "shared";
  return new Map(bundles.map(({ name, file }) => [name, kept.get(name) ?? `${familyOf(file)}.json`]));
}

/**
 * Adds texts to a language, in the files where they belong. They replace existing ones.
 * @param {string} language
 * @param {Record<string, Texts>} texts by bundle
 * @param {Bundle[]} bundles
 */
export function keep(language, texts, bundles) {
  const places = placesOf(bundles);
  const files = translationsIn(language);
  for (const [name, own] of Object.entries(texts)) {
    const file = places.get(name) ?? "shared.json";
    const kept = files.get(file) ?? {};
    files.set(file, { ...kept, [name]: laidOver(kept[name], own) });
  }
  for (const [file, own] of files) {
    const path = `${folder}/${language}/${file}`;
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, `${JSON.stringify(own, null, 2)}\n`);
  }
}

/** Removes translations that no text needs any more. @param {string} language @param {Bundle[]} bundles */
export function tidy(language, bundles) {
  const english = Object.fromEntries(bundles.map(({ name, texts }) => [name, texts]));
  for (const [file, own] of translationsIn(language)) {
    const left = needed(english, own);
    if (JSON.stringify(left) !== JSON.stringify(own)) writeFileSync(`${folder}/${language}/${file}`, `${JSON.stringify(left, null, 2)}\n`);
  }
}

/** @param {Texts} english @param {Texts} texts @returns {Texts} */
function needed(english, texts) {
  /** False if a single text has become a group of texts or the reverse, e.g. because it now depends on a number. */
  const isOne = (/** @type {string} */ key, /** @type {Texts | string} */ text) => typeof english[key] === typeof text;
  const left = Object.entries(texts).filter(([key, text]) => isOne(key, text) || isCounting(english));
  return Object.fromEntries(
    left.map(([key, text]) => [key, typeof text === "object" ? needed(/** @type {Texts} */ (english[key]), text) : text]),
  );
}

/** @param {Texts | string | undefined} kept @param {Texts} texts @returns {Texts} */
function laidOver(kept, texts) {
  const all = typeof kept === "object" ? { ...kept } : {};
  for (const [key, text] of Object.entries(texts)) all[key] = typeof text === "string" ? text : laidOver(all[key], text);
  return all;
}

/** Matches texts that contain words. Codes in capitals stay as they are, but words in capitals need a translation. */
const said =
  /[a-z]{2}|\b(?!Cr|Dr)[A-Z][a-z]\b|[A-Z]{2} [A-Z]{2}|\b(BACK|BLOCK|DEPOSIT|DOLLAR|EURO|GUARANTEE|INSURANCE|LOGIN|NA|NO|NOTE|OK|PRINT|RESET|UNBLOCK|YES)\b/;

/** True if a text contains a word. Others, e.g. `{name}`, need no translation. */
const isSaid = (/** @type {string} */ text) => text !== "Re :" && said.test(text.replace(/\{\w+\}|<[^>]*>|https?:\S+/g, ""));

/** Names that stay in English, though their words are translated elsewhere. */
const names = ["Get", "Touch ID"];

/** True if a group contains the forms of one text for different numbers. */
const isCounting = (/** @type {Texts} */ texts) => "one" in texts && String(texts.other).includes("{count}");

/** The plural forms that a language has for numbers up to 1000. */
function formsOf(/** @type {string} */ language) {
  const rules = new Intl.PluralRules(language);
  /** @type {Set<string>} */
  const found = new Set();
  for (let count = 1; count <= 1000; count++) found.add(rules.select(count));
  return found;
}

/** @typedef {{ way: string[]; text: string }} Said a text, and the way to it by bundle and keys */

/**
 * Returns the texts that a language lacks, and the faults in its translations.
 * @param {string} language
 * @param {Record<string, Texts>} english
 * @param {Record<string, Texts>} translations
 */
export function compare(language, english, translations) {
  /** @type {Said[]} */
  const gaps = [];
  /** @type {(Said & { other: string })[]} */
  const pairs = [];
  /** @type {string[]} */
  const faults = [];
  const fault = (/** @type {string[]} */ way, /** @type {string} */ what) => faults.push(`${way.join(".")}: ${what}`);
  const forms = formsOf(language);

  const look = (/** @type {Texts} */ texts, /** @type {Texts} */ others, /** @type {string[]} */ way) => {
    const counts = isCounting(texts);
    const expected = counts
      ? { ...texts, ...Object.fromEntries([...forms].map((form) => [form, texts[form] ?? texts.other ?? ""])) }
      : texts;
    for (const key of Object.keys(others))
      if (!Object.hasOwn(expected, key) && !(counts && key === "zero"))
        fault([...way, key], "no text has this key: node scripts/translate.mjs");
    for (const [key, text] of Object.entries(expected)) {
      const here = [...way, key];
      const other = others[key];
      if (other !== undefined && typeof other !== typeof text)
        fault(here, "one text stands in the place of several, or several in that of one");
      else if (typeof text === "object") look(text, /** @type {Texts} */ (other ?? {}), here);
      else if (typeof other === "string") pairs.push({ way: here, text, other });
      else if (counts && !forms.has(key)) continue;
      else if (counts && Object.keys(others).length) fault(here, "this form for numbers is missing");
      else if (isSaid(text)) gaps.push({ way: here, text });
    }
  };
  look(english, translations, []);

  for (const { way, text, other } of pairs) {
    const [mine, theirs] = [marksIn(text), marksIn(other)];
    const mayCount = /^(zero|one|two)$/.test(way.at(-1) ?? ""); // "a day" for "1 day"
    const lost = [...mine].filter((mark) => !theirs.has(mark) && !(mark === "{count}" && mayCount));
    const made = [...theirs].filter((mark) => text && !mine.has(mark)); // the English text is empty if only markets have one
    if (lost.length) fault(way, `${lost.join(" ")} is missing`);
    if (made.length) fault(way, `${made.join(" ")} isn't in the English text`);
    const [apart] = /[\p{L}\p{M}]+ [:;?!।](?=\s|$)/u.exec(other) ?? [];
    if (apart) fault(way, `"${apart}": no language but English has a plain space there`);
  }
  const isLatin = new Intl.Locale(language).maximize().script === "Latn";
  for (const { way, text } of leftInEnglish(pairs, isLatin)) fault(way, `"${text}" was left in English`);
  return { gaps, faults };
}

/** A text's placeholders and tags. Some texts write the bank's name in capitals. */
const marksIn = (/** @type {string} */ text) =>
  new Set([...text.matchAll(/\{\w+\}|<\/?\w+[^>]*>/g)].map(([mark]) => mark.replace("{BANK}", "{bank}")));

/**
 * Finds texts that were left in English. Names and the labels of keys can stay as they are. A text isn't a name if the language translates
 * all of its words in most other texts. In a language with the same script, a single word can also be the same, e.g. "note" or "original".
 * @param {(Said & { other: string })[]} pairs
 * @param {boolean} isLatin
 */
function leftInEnglish(pairs, isLatin) {
  /** @type {Map<string, { all: number; kept: number }>} */
  const words = new Map();
  const wordsIn = (/** @type {string} */ text) =>
    new Set(
      text
        .replace(/\{\w+\}|<[^>]*>/g, " ")
        .toLowerCase()
        .match(/[a-z]{2,}/g),
    );
  for (const { text, other } of pairs) {
    const kept = wordsIn(other);
    for (const word of wordsIn(text)) {
      const count = words.get(word) ?? { all: 0, kept: 0 };
      words.set(word, { all: count.all + 1, kept: count.kept + Number(kept.has(word)) });
    }
  }
  const isTranslated = (/** @type {string} */ word) => {
    const { all, kept } = words.get(word) ?? { all: 0, kept: 0 };
    return all > 4 && kept < all / 3;
  };
  const mayStay = (/** @type {Said} */ { way, text }) =>
    way[0] === "virtual-keypad" || names.includes(text) || !isSaid(text) || (isLatin && /^\p{L}+$/u.test(text));
  return pairs.filter((pair) => pair.text === pair.other && !mayStay(pair) && [...wordsIn(pair.text)].every(isTranslated));
}
