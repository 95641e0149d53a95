/*
 * Handles the requests to the bank for forex deals and for the offers that lead to them. A wanted
 * deal is exchanged for an offer, the offer can be read again by its ID, and the ID alone is
 * enough to book it.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { DealOffer, ForexDeal, WantedDeal } from "@/records/forex-deals";

export const fetchDeals = (dealNumber = ""): Promise<ForexDeal[]> => fetchList("forexDeals", { url: "forexDeals", query: { dealNumber } });

export async function fetchOffer(wanted: WantedDeal): Promise<DealOffer> {
  const { offer }: { offer: DealOffer } = await baseService.add({ url: "forexDeals/offers", body: wanted, readOnly: true });
  return offer;
}

export const fetchOffered = (offerId: string): Promise<DealOffer> =>
  fetchRecord("offer", { url: "forexDeals/offers/{offerId}" }, { offerId });

/** Accepts an offer. The bank already knows all other details of the deal. */
export const bookDeal = (offerId: string): Promise<Answer<{ dealNumber?: string; hostReference?: string }>> =>
  baseService.add({ url: "forexDeals", body: { offerId } });
