import { completed } from "@/base-models/calls/completed";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { LoanOffer } from "@/records/applications";
import type { About } from "../step";

const placeOf = ({ application: { submissionId, productGroupSerialNumber } }: About) => ({ submissionId, productGroupSerialNumber });

export const fetchOffers = (about: About): Promise<readonly LoanOffer[]> =>
  fetchList("offerDetails", { url: "submissions/{submissionId}/products/{productGroupSerialNumber}/offers" }, placeOf(about));

const selected = "submissions/{submissionId}/products/{productGroupSerialNumber}/selectedOffer";

export async function fetchSelectedOffer(about: About): Promise<LoanOffer | undefined> {
  const chosen: LoanOffer[] = await fetchList("offerDetails", { url: selected }, placeOf(about));
  // Not every bank tells more of it here than which one it is.
  const [offer] = await completed(
    chosen,
    "offerName",
    async ({ offerId }) => (await fetchOffers(about)).find((made) => made.offerId === offerId)!,
    unlessFailed,
  );
  return offer;
}

export const selectOffer = (about: About, offerId: string): Promise<unknown> =>
  baseService.add({ url: selected, body: { offerId }, repeatable: true }, placeOf(about));
