import type { bank } from "./bank";
import type { Texts } from "./bundle";

/** The texts that markets change. They are separate from the bundles, since users who read English in the base market don't need them. */
export const marketFiles = import.meta.glob<{ default: Record<string, Texts> }>("/src/lzn/*/texts/**/*.ts");

/**
 * Fills in the bank's details in translations. They are a parameter, because the page waits for this file: it can't import anything that
 * the page loads.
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
