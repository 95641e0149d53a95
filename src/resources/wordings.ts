import type { bank } from "./bank";
import type { Texts } from "./bundle";

/** Each is told what it says of the bank: the page waits for its file, so that it can't need any that the page brings. */
type Translations = { translations: (about: typeof bank) => Record<string, Texts> };

/** What other languages and markets say. It stands apart from the bundles: who reads English in the base market needs none of it. */
export const files = import.meta.glob<Translations>("/src/resources/translations/**/*.ts");
export const marketFiles = import.meta.glob<{ default: Record<string, Texts> }>("/src/lzn/*/texts/**/*.ts");
