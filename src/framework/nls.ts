/** Texts by key, in groups of any depth. */
export type Texts = { readonly [key: string]: string | Texts };

/** The current locale's translations, by bundle. They are read before the first bundle is. */
const translations: Record<string, Texts> = {};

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
