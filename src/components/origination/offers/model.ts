import { baseService, fetchList } from "@/base-models/service-base";
import type { LoanOffer } from "@/records/applications";
import type { About } from "../step";

interface Offers {
  offerDetails?: LoanOffer[];
}

const placeOf = ({ application: { submissionId, productGroupSerialNumber } }: About) => ({ submissionId, productGroupSerialNumber });

export const fetchOffers = (about: About): Promise<readonly LoanOffer[]> =>
  fetchList("offerDetails", { url: "submissions/{submissionId}/products/{productGroupSerialNumber}/offers" }, placeOf(about));

const selected = "submissions/{submissionId}/products/{productGroupSerialNumber}/selectedOffer";

export async function fetchSelectedOffer(about: About): Promise<LoanOffer | undefined> {
  const { offerDetails = [] }: Offers = await baseService.fetch({ url: selected }, placeOf(about));
  return offerDetails[0];
}

export const selectOffer = (about: About, offerId: string): Promise<unknown> =>
  baseService.add({ url: selected, body: { offerId }, repeatable: true }, placeOf(about));
