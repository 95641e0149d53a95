import type { bank } from "./bank";
import type { Texts } from "./bundle";

/** What markets say otherwise. It stands apart from the bundles: whoever reads English in the base market needs none of it. */
export const marketFiles = import.meta.glob<{ default: Record<string, Texts> }>("/src/lzn/*/texts/**/*.ts");

/**
 * Fills in what translations say of the bank itself. It is handed over: the page waits for this file, which so can't need any that the page
 * brings.
 */
export function filled<T extends Texts>(texts: T, about: typeof bank): T {
  const { name, helpDesk, supportDesk, signatory, internetBanking, desktopBanking } = about;
  const places: Record<string, string> = {
    bank: name,
    BANK: name.toUpperCase(),
    helpDesk,
    supportDesk,
    signatory,
    internetBanking,
    desktopBanking,
  };
  const fill = (text: string) => text.replace(/\{(\w+)\}/g, (place, key) => places[key] ?? place);
  const fillAll = (part: Texts): Texts =>
    Object.fromEntries(Object.entries(part).map(([key, text]) => [key, typeof text === "string" ? fill(text) : fillAll(text)]));
  return fillAll(texts) as T;
}
