import type { Enumerated } from "@/base-models/calls/enumeration";
import { baseService, fetchList } from "@/base-models/service-base";

/** The currencies in which the bank deals. */
export const fetchBankCurrencies = (): Promise<Enumerated[]> =>
  fetchList("currencyList", { url: "currency", mockedUrl: "design-dashboard/data/supply-chain-finance/currencies" });

/** What the bank pays for one of a currency, and what it asks. */
export interface ExchangeRate {
  buyRate: number;
  sellRate: number;
}

export interface RateAnswer {
  /** The rate of transfers comes first, then that of cash. */
  exchangeRateDetails?: ExchangeRate[];
}

/** A branch's rates for one currency in another. */
export const fetchExchangeRates = (branchCode: string, ccy1Code: string, ccy2Code: string, showMessage = false): Promise<RateAnswer> =>
  baseService.fetch({ url: "forex/rates", query: { branchCode, ccy1Code, ccy2Code }, showMessage });
