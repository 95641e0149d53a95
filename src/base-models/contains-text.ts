import { normalizeSpelling } from "./normalize-spelling";

/**
 * Whether a text holds what somebody looks for, in any case, and however its words are written: "احمد" is in "أحمد". Where nothing is looked for,
 * every text does.
 */
export const containsText = (text: string | null | undefined, wanted: string): boolean =>
  [(one: string) => one.toLowerCase(), normalizeSpelling].some((heard) => heard(text ?? "").includes(heard(wanted.trim())));
