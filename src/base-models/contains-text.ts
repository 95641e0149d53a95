import { normalizeSpelling } from "./normalize-spelling";

/**
 * True if a text contains what the user is searching for, regardless of case and spelling: "احمد" is found in "أحمد". An empty search
 * matches every text.
 */
export const containsText = (text: string | null | undefined, wanted: string): boolean =>
  [(one: string) => one.toLowerCase(), normalizeSpelling].some((heard) => heard(text ?? "").includes(heard(wanted.trim())));
