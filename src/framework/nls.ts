import { bank } from "@/framework/constants/bank";
import { configuration } from "@/framework/constants/constants";

/** Texts by key, in groups of any depth. */
export type Texts = { readonly [key: string]: string | Texts };

/** A bundle in another language. What it leaves out stays English. */
export type Translation<Bundle> = { [Key in keyof Bundle]?: Bundle[Key] extends string ? string : Translation<Bundle[Key]> };

/** The language that the user has chosen, else the page's. */
export const locale = (): string => sessionStorage.getItem("user-locale") ?? (document.documentElement.lang || "en");

/** Each is told what it says of the bank: the page waits for its file, so that it can't need any that the page brings. */
const files = import.meta.glob<{ translations: (about: typeof bank) => Record<string, Texts> }>("/src/resources/translations/*.ts");
const fileOf = (language: string) => files[`/src/resources/translations/${language}.ts`];

const root = document.documentElement;
root.lang = locale();
const [language = ""] = root.lang.split("-");
root.dir = configuration.RTL_LOCALES.includes(language) ? "rtl" : "ltr";

/** By bundle. They are there before any bundle is read, since every bundle waits for this module. A page that can't get them is English. */
const file = fileOf(root.lang) ?? fileOf(language);
const translations: Record<string, Texts> = (await file?.().catch(() => null))?.translations(bank) ?? {};

/** Chooses a language for as long as the browser's window is open. */
export function changeLocale(code: string): void {
  sessionStorage.setItem("user-locale", code);
  location.reload();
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
