import { type ExchangeRate, fetchExchangeRates } from "@/records/currencies";

export interface Rates {
  transfer: ExchangeRate;
  cash: ExchangeRate;
}

/** The branch whose rates apply to everyone. */
const branchCode = "6122";

/** Returns null unless the bank has rates for both transfers and cash. */
export async function fetchPairRates(ccy1: string, ccy2: string): Promise<Rates | null> {
  const [transfer, cash] = await fetchExchangeRates(branchCode, ccy1, ccy2);
  return transfer && cash ? { transfer, cash } : null;
}
