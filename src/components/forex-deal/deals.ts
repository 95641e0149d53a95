import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import type { ForexDeal } from "@/records/forex-deals";
import type { Amount } from "@/records/values";

export const fetchDeals = (dealNumber = ""): Promise<ForexDeal[]> => fetchList("forexDeals", { url: "forexDeals", query: { dealNumber } });

export interface WantedDeal extends Pick<ForexDeal, "currency1" | "currency2" | "rateType" | "dealPatternType"> {
  amount: number;
  /** Of a forward deal, in days. */
  validity?: number;
}

/** The bank's rate for a deal, until the cut-off. */
export interface DealOffer extends Omit<WantedDeal, "amount"> {
  offerId: string;
  amount: Amount;
  validity: number;
  exchangeRate: number;
  cutOff: string;
  convenienceCharges: Amount;
}

export async function fetchOffer(wanted: WantedDeal): Promise<DealOffer> {
  const { offer }: { offer: DealOffer } = await baseService.add({ url: "forexDeals/offers", data: JSON.stringify(wanted), onlyAsks: true });
  return offer;
}

export const fetchOffered = (offerId: string): Promise<DealOffer> =>
  fetchRecord("offer", { url: "forexDeals/offers/{offerId}" }, { offerId });

/** Takes an offer. Everything else about the deal is known to the bank. */
export const bookDeal = (offerId: string): Promise<Answer<{ dealNumber?: string; hostReference?: string }>> =>
  baseService.add({ url: "forexDeals", data: JSON.stringify({ offerId }) });
