import type { Enumerated } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import type { CallOptions } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";

/** The currencies in which the bank deals, or those of one of its modules. */
export const fetchBankCurrencies = (moduleType?: "SCF", how?: CallOptions): Promise<Enumerated[]> =>
  fetchList("currencyList", {
    ...how,
    url: "currency",
    query: { moduleType },
    mockedUrl: "design-dashboard/data/supply-chain-finance/currencies",
  });

/** The rates at which the bank buys and sells one unit of a currency. */
export interface ExchangeRate {
  buyRate: number;
  sellRate: number;
}

/** Reads a branch's rates for one currency in another: first the rate for transfers, then the rate for cash. */
export const fetchExchangeRates = (
  branchCode: string,
  ccy1Code: string,
  ccy2Code: string,
  how?: CallOptions,
): Promise<readonly ExchangeRate[]> =>
  fetchList("exchangeRateDetails", { url: "forex/rates", query: { branchCode, ccy1Code, ccy2Code }, ...how });

/**
 * Reads the bank's buying rate for transfers: the price of one unit of the first currency in the second. Undefined if the bank returns
 * none.
 */
export const fetchTransferRate = async (branchCode: string, ccy1Code: string, ccy2Code: string): Promise<number | undefined> =>
  (await fetchExchangeRates(branchCode, ccy1Code, ccy2Code, { showMessage: false }))[0]?.buyRate;

/**
 * Reads the value of one unit of each currency in another one. Currencies whose rates can't be read are left out, and so are late ones unless
 * `waits` is true.
 */
export async function fetchRatesInto(
  currency: string,
  currencies: readonly string[],
  branchCode = "",
  waits = false,
): Promise<ReadonlyMap<string, number>> {
  const unless = waits ? unlessFailed : unlessLate;
  const rates = new Map([[currency, 1]]);
  const foreign = [...new Set(currencies)].filter((code) => code !== currency);
  await Promise.all(
    foreign.map(async (code) => {
      const rate = await unless(() => fetchTransferRate(branchCode, code, currency));
      if (rate) rates.set(code, rate);
    }),
  );
  return rates;
}

/** A currency with those that it can be converted to. */
export interface CurrencyPair {
  ccy1: string;
  ccy2?: string[];
}

export const fetchCurrencyPairs = (): Promise<readonly CurrencyPair[]> =>
  fetchList("exchangeRateCurrency", { url: "forex/currencyPairs", mockedUrl: "design-dashboard/data/calculators/forex-calculator" });
