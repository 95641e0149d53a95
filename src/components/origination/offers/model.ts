import { baseService } from "@/framework/base-models/service-base";
import type { About } from "../step";

/** On which terms the bank would agree to what is applied for. */
export interface Offer {
  offerId: string;
  offerName: string;
  features?: string;
  interestRate?: number;
}

interface Offers {
  offerDetails?: Offer[];
}

const placeOf = ({ application: { submissionId, productGroupSerialNumber } }: About) => ({ submissionId, productGroupSerialNumber });

export async function fetchOffers(about: About): Promise<readonly Offer[]> {
  const { offerDetails = [] }: Offers = await baseService.fetch(
    { url: "submissions/{submissionId}/products/{productGroupSerialNumber}/offers" },
    placeOf(about),
  );
  return offerDetails;
}

const selected = "submissions/{submissionId}/products/{productGroupSerialNumber}/selectedOffer";

export async function fetchSelectedOffer(about: About): Promise<Offer | undefined> {
  const { offerDetails = [] }: Offers = await baseService.fetch({ url: selected }, placeOf(about));
  return offerDetails[0];
}

export const selectOffer = (about: About, offerId: string): Promise<unknown> =>
  baseService.add({ url: selected, data: JSON.stringify({ offerId }), repeatable: true }, placeOf(about));
