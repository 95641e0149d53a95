import { baseService } from "@/base-models/service-base";

/** What the bank pays for one of a currency, and what it asks. */
interface Rate {
  buyRate: number;
  sellRate: number;
}

export interface Rates {
  transfer: Rate;
  cash: Rate;
}

/** The branch whose rates hold for everybody. */
const branchCode = "6122";

/** Nothing where the bank has no rates for both ways. */
export async function getExchangeRate(ccy1: string, ccy2: string): Promise<Rates | null> {
  const { exchangeRateDetails: [transfer, cash] = [] }: { exchangeRateDetails?: Rate[] } = await baseService.fetch({
    url: "forex/rates",
    query: { branchCode, ccy1Code: ccy1, ccy2Code: ccy2 },
  });
  return transfer && cash ? { transfer, cash } : null;
}
