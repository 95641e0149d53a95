import languages from "virtual:translations";
import { bank } from "@/resources/bank";
import { rightToLeft } from "@/resources/right-to-left";

/** Texts by key, in groups of any depth. */
export type Texts = { readonly [key: string]: string | Texts };

/** The part of the app that holds a language's texts. A place has its own words, or else its language's: "ar-AE", "ar". */
const partOf = (code: string) => {
  const own = [code, code.split("-")[0]!].find((one) => Object.hasOwn(languages, one));
  return own ? languages[own] : undefined;
};

/** Whether the app has its texts in a language. */
export const speaks = (code: string): boolean => code.startsWith("en") || !!partOf(code);

/** Where the window keeps the language that the user has chosen, and the browser does for those that are opened later. */
export const chosen = "user-locale";

export const chosenLocale = (): string | null => sessionStorage.getItem(chosen) ?? localStorage.getItem(chosen);

/** The language that the user has chosen, else the page's; English where there are no texts in it. */
export function locale(): string {
  const wanted = chosenLocale() ?? (document.documentElement.lang || "en");
  return speaks(wanted) ? wanted : "en";
}

const root = document.documentElement;
root.lang = locale();
const [language = ""] = root.lang.split("-");
root.dir = rightToLeft.includes(language) ? "rtl" : "ltr";

/** By bundle: what the active market says otherwise, and what the current language does. */
const wordings: Record<string, Texts> = {};
const translations: Record<string, Texts> = {};
/** The bundles that are in use, and what they say in English. */
const bundles: Record<string, Texts> = {};
const english: Record<string, Texts> = {};

const parts = new Map<string, Promise<void>>();

function read(part: string): Promise<void> {
  const place = parts.get(part) ?? lay(part);
  parts.set(part, place);
  return place;
}

async function lay(part: string): Promise<void> {
  if (language === "en" && !root.dataset.market) return;
  const missing = () => void parts.delete(part); // the next screen tries again
  const market = async () => (await others)?.marketFiles[`/src/lzn/${root.dataset.market}/texts/${part}.ts`]?.();
  const others = import("./wordings").catch(missing);
  const [own, texts] = await Promise.all([
    market().catch(missing),
    partOf(root.lang)?.()
      .then(({ textsOf }) => textsOf(part))
      .catch(missing),
  ]);
  const said = texts && (await others)?.filled(texts, bank);
  Object.assign(wordings, own?.default);
  Object.assign(translations, said);
  // A script may have brought a bundle along with others, before anybody needed it. Such bundles' texts aren't copied when their readers load.
  for (const name of Object.keys({ ...own?.default, ...said })) {
    const used = bundles[name];
    if (!used) continue;
    if (used === english[name]) english[name] = structuredClone(used);
    replace(used, worded(name, used));
  }
}

/**
 * Gets what the active market and the current language make of a family's texts, before any of its bundles is read. What can't be had stays
 * as the product says it. What the signed-in page reads isn't said again for each family: some families open on the public page, too.
 */
export const translate = (family: string): Promise<unknown> => Promise.all(["common", "signed-in", family].map(read));

// What the page itself reads. Every bundle waits for this module.
await Promise.all(["common", ...(root.dataset.texts?.split(" ") ?? [])].map(read));

/** A bundle's English texts, with the active market's and the current language's laid over them. */
export function bundle<T extends Texts>(name: string, texts: T): T {
  const said = worded(name, texts);
  bundles[name] = said;
  english[name] = texts;
  return said;
}

/** What a bundle says in English, whatever the user reads. */
export const inEnglish = <T extends Texts>(name: string): T => english[name] as T;

const worded = <T extends Texts>(name: string, texts: T): T => overlay(overlay(texts, wordings[name]), translations[name], true);

function replace(texts: Texts, others: Texts): void {
  for (const [key, other] of Object.entries(others)) {
    const text = texts[key];
    if (typeof text === "object" && typeof other === "object") replace(text, other);
    else Object.assign(texts, { [key]: other });
  }
}

const forms = ["zero", "one", "two", "few", "many", "other"];

/** Another language may have more forms for numbers. Where nothing is said, it says nothing either: only some markets have that text. */
function overlay<T extends Texts>(texts: T, other: Texts | undefined, translates = false): T {
  if (!other) return texts;
  if ("other" in texts && Object.keys(other).every((key) => forms.includes(key))) {
    const { zero, ...counted } = texts; // what English says of none, another language may count
    return { ...(translates ? counted : texts), ...other } as T;
  }
  const entries = Object.entries(texts).map(([key, text]) => {
    const translated = other[key];
    if (typeof text === "string") return [key, typeof translated === "string" && (text || !translates) ? translated : text];
    return [key, typeof translated === "object" ? overlay(text, translated, translates) : text];
  });
  return Object.fromEntries(entries);
}
