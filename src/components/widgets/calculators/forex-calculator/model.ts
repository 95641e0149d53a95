import type { CurrencyPair } from "@/records/currencies";
import { nls } from "./texts";

/** Returns the currencies that a foreign one can be converted to. If several entries name it, the last one counts. */
export const localOf = (pairs: readonly CurrencyPair[], foreign: string): string[] =>
  pairs.findLast(({ ccy1 }) => ccy1 === foreign)?.ccy2 ?? [];

const names: Record<string, string> = nls.forexCalculator.currencyDescription;

export const currencyOptions = (codes: readonly string[]) => codes.map((value) => ({ value, label: names[value] ?? value }));
