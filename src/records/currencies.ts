import type { Enumerated } from "@/base-models/calls/enumeration";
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

/** What the bank pays for one of a currency, and what it asks. */
export interface ExchangeRate {
  buyRate: number;
  sellRate: number;
}

/** A branch's rates for one currency in another: that of transfers comes first, then that of cash. */
export const fetchExchangeRates = (
  branchCode: string,
  ccy1Code: string,
  ccy2Code: string,
  how?: CallOptions,
): Promise<readonly ExchangeRate[]> =>
  fetchList("exchangeRateDetails", { url: "forex/rates", query: { branchCode, ccy1Code, ccy2Code }, ...how });

/** What the bank pays for one of a currency in another, by transfer; nothing where it doesn't tell. */
export const fetchTransferRate = async (branchCode: string, ccy1Code: string, ccy2Code: string): Promise<number | undefined> =>
  (await fetchExchangeRates(branchCode, ccy1Code, ccy2Code, { showMessage: false }))[0]?.buyRate;

/** What one of each currency is in another. One whose rate can't be had is left out. */
export async function fetchRatesInto(
  currency: string,
  currencies: readonly string[],
  branchCode = "",
): Promise<ReadonlyMap<string, number>> {
  const rates = new Map([[currency, 1]]);
  const foreign = [...new Set(currencies)].filter((code) => code !== currency);
  await Promise.all(
    foreign.map(async (code) => {
      const rate = await unlessLate(() => fetchTransferRate(branchCode, code, currency));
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
