import { bank } from "@/framework/constants/bank";
import { configuration } from "@/framework/constants/constants";

/** Texts by key, in groups of any depth. */
export type Texts = { readonly [key: string]: string | Texts };

/** A bundle in another language. What it leaves out stays English. */
export type Translation<Bundle> = { [Key in keyof Bundle]?: Bundle[Key] extends string ? string : Translation<Bundle[Key]> };

/** Each is told what it says of the bank: the page waits for its file, so that it can't need any that the page brings. */
type Translations = { translations: (about: typeof bank) => Record<string, Texts> };
const files = import.meta.glob<Translations>("/src/resources/translations/**/*.ts");
const fileOf = (language: string, family: string) => files[`/src/resources/translations/${language}/${family}.ts`];

/** Whether the app has its texts in a language. */
export const speaks = (code: string): boolean => {
  const [language = ""] = code.split("-");
  return language === "en" || !!(fileOf(code, "common") ?? fileOf(language, "common"));
};

const chosen = "user-locale";

/** The language that the user has chosen, else the page's; English where there are no texts in it. */
export function locale(): string {
  const wanted = sessionStorage.getItem(chosen) ?? (document.documentElement.lang || "en");
  return speaks(wanted) ? wanted : "en";
}

const root = document.documentElement;
root.lang = locale();
const [language = ""] = root.lang.split("-");
root.dir = configuration.RTL_LOCALES.includes(language) ? "rtl" : "ltr";

/** By bundle, in the current language. */
const translations: Record<string, Texts> = {};

/** Gets a family's texts in the current language, before any of its bundles is read. What can't be had stays English. */
export async function translate(family: string): Promise<void> {
  const load = fileOf(root.lang, family) ?? fileOf(language, family);
  Object.assign(translations, (await load?.().catch(() => null))?.translations(bank));
}

// What several families and the page itself read. Every bundle waits for this module.
await translate("common");

/** Chooses a language for as long as the browser's window is open. */
export function changeLocale(code: string): void {
  sessionStorage.setItem(chosen, code);
  location.reload();
}

/** Leaves nothing of a user in this window but the language. */
export function forgetUser(): void {
  const language = sessionStorage.getItem(chosen);
  sessionStorage.clear();
  if (language) sessionStorage.setItem(chosen, language);
}

/** A bundle's English texts, with the current locale's translations laid over them. */
export function bundle<T extends Texts>(name: string, texts: T): T {
  return translations[name] ? overlay(texts, translations[name]) : texts;
}

const overlay = <T extends Texts>(texts: T, other: Texts): T =>
  Object.fromEntries(
    Object.entries(texts).map(([key, text]) => {
      const translated = other[key];
      if (typeof text === "string") return [key, typeof translated === "string" ? translated : text];
      return [key, typeof translated === "object" ? overlay(text, translated) : text];
    }),
  ) as T;
