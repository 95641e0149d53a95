import { fetchList } from "@/base-models/service-base";
import { nls } from "./texts";

/** A currency with those that it can be converted to. */
interface CurrencyPair {
  ccy1: string;
  ccy2: string[];
}

export const fetchCurrency = (): Promise<readonly CurrencyPair[]> =>
  fetchList("exchangeRateCurrency", {
    url: "forex/currencyPairs",
    mockedUrl: "design-dashboard/data/calculators/forex-calculator",
  });

/** Where several pairs name a currency, the last one counts. */
export const localOf = (pairs: readonly CurrencyPair[], foreign: string): string[] =>
  pairs.findLast(({ ccy1 }) => ccy1 === foreign)?.ccy2 ?? [];

const names: Record<string, string> = nls.forexCalculator.currencyDescription;

export const currencyOptions = (codes: readonly string[]) => codes.map((value) => ({ value, label: names[value] ?? value }));
