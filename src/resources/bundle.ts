import languages from "virtual:translations";
import { bank } from "@/resources/bank";
import { rightToLeft } from "@/resources/right-to-left";

/** Texts by key, in groups of any depth. */
export type Texts = { readonly [key: string]: string | Texts };

/**
 * Returns the loader of a language's texts: the region's own if there is one, otherwise the language's, e.g. "ar-AE", then "ar". Undefined
 * if there is none.
 */
const partOf = (code: string) => {
  const own = [code, code.split("-")[0]!].find((one) => Object.hasOwn(languages, one));
  return own ? languages[own] : undefined;
};

/** True if the app has texts in a language. */
export const speaks = (code: string): boolean => code.startsWith("en") || !!partOf(code);

/**
 * The key under which the chosen language is stored: in the session storage for this window, and in the local storage for windows that are
 * opened later.
 */
export const chosen = "user-locale";

export const chosenLocale = (): string | null => sessionStorage.getItem(chosen) ?? localStorage.getItem(chosen);

/** Returns the language that the user has chosen, otherwise the page's. English if the app has no texts in it. */
export function locale(): string {
  const wanted = chosenLocale() ?? (document.documentElement.lang || "en");
  return speaks(wanted) ? wanted : "en";
}

const root = document.documentElement;
root.lang = locale();
const [language = ""] = root.lang.split("-");
root.dir = rightToLeft.includes(language) ? "rtl" : "ltr";

/** By bundle: the texts that the active market changes, and the translations into the current language. */
const wordings: Record<string, Texts> = {};
const translations: Record<string, Texts> = {};
/** The texts of the bundles in use, and their English texts. */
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
  // A script may have loaded a bundle together with others, before it was needed. Its texts are replaced in place: modules don't copy the
  // texts of such bundles when they load.
  for (const name of Object.keys({ ...own?.default, ...said })) {
    const used = bundles[name];
    if (!used) continue;
    if (used === english[name]) english[name] = structuredClone(used);
    replace(used, worded(name, used));
  }
}

/**
 * Loads the active market's and the current language's versions of a family's texts, before any of its bundles is used. If they can't be
 * loaded, the product's texts stay. Also loads the signed-in page's texts, which families don't repeat: some families open on the public
 * page, too.
 */
export const translate = (family: string): Promise<unknown> => Promise.all(["common", "signed-in", family].map(read));

// Loads the texts that the page itself uses. Every bundle waits for this module.
await Promise.all(["common", ...(root.dataset.texts?.split(" ") ?? [])].map(read));

/** Returns a bundle's texts: the English ones, replaced by the active market's and then by the current language's. */
export function bundle<T extends Texts>(name: string, texts: T): T {
  const said = worded(name, texts);
  bundles[name] = said;
  english[name] = texts;
  return said;
}

/** Returns a bundle's English texts, whatever the user's language is. */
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

/** Replaces texts by others. A translation may have more plural forms. It leaves empty texts empty, as only some markets have those. */
function overlay<T extends Texts>(texts: T, other: Texts | undefined, translates = false): T {
  if (!other) return texts;
  if ("other" in texts && Object.keys(other).every((key) => forms.includes(key))) {
    const { zero, ...counted } = texts; // another language may have no separate text for zero
    return { ...(translates ? counted : texts), ...other } as T;
  }
  const entries = Object.entries(texts).map(([key, text]) => {
    const translated = other[key];
    if (typeof text === "string") return [key, typeof translated === "string" && (text || !translates) ? translated : text];
    return [key, typeof translated === "object" ? overlay(text, translated, translates) : text];
  });
  return Object.fromEntries(entries);
}
