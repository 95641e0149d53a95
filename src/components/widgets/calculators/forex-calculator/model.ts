import { baseService } from "@/framework/base-models/service-base";
import { nls } from "./texts";

/** A currency with those that it can be converted to. */
export interface CurrencyPair {
  ccy1: string;
  ccy2: string[];
}

export async function fetchCurrency(): Promise<readonly CurrencyPair[]> {
  const answer: { exchangeRateCurrency: CurrencyPair[] } = await baseService.fetchWidget({
    url: "forex/currencyPairs",
    mockedUrl: "design-dashboard/data/calculators/forex-calculator",
  });
  return answer.exchangeRateCurrency;
}

/** Where several pairs name a currency, the last one counts. */
export const localOf = (pairs: readonly CurrencyPair[], foreign: string): string[] =>
  pairs.findLast(({ ccy1 }) => ccy1 === foreign)?.ccy2 ?? [];

const names: Record<string, string> = nls.forexCalculator.currencyDescription;

export const currencyOptions = (codes: readonly string[]) =>
  codes.map((value) => ({ value, label: `${value} - ${names[value] ?? value}` }));
