import { configuration } from "@/framework/constants/constants";

/** Texts by key, in groups of any depth. */
export type Texts = { readonly [key: string]: string | Texts };

const files = import.meta.glob<{ translations: Record<string, Texts> }>("/src/resources/translations/*.ts");

/** The language that the user has chosen, else the page's. */
export const locale = (): string => sessionStorage.getItem("user-locale") ?? (document.documentElement.lang || "en");

const root = document.documentElement;
root.lang = locale();
root.dir = configuration.RTL_LOCALES.includes(root.lang.split("-")[0]!) ? "rtl" : "ltr";

/** The locale's translations, by bundle. They are there before any bundle is read, since every bundle waits for this module. */
const translations: Record<string, Texts> = (await files[`/src/resources/translations/${root.lang}.ts`]?.())?.translations ?? {};

/** Chooses a language for as long as the browser's window is open. */
export function changeLocale(code: string): void {
  sessionStorage.setItem("user-locale", code);
  location.reload();
}

/** A bundle's English texts, with the current locale's translations laid over them. */
export function bundle<T extends Texts>(name: string, root: T): T {
  return translations[name] ? overlay(root, translations[name]) : root;
}

const overlay = <T extends Texts>(root: T, other: Texts): T =>
  Object.fromEntries(
    Object.entries(root).map(([key, text]) => {
      const translated = other[key];
      if (typeof text === "string") return [key, typeof translated === "string" ? translated : text];
      return [key, typeof translated === "object" ? overlay(text, translated) : text];
    }),
  ) as T;
