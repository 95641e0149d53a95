/*
 * Reads the offers for a loan and the selected one, and saves a selection. The requests share
 * `placeOf`, so they concern the same submission and product group.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { withDetails } from "@/base-models/calls/with-details";
import { baseService, fetchList } from "@/base-models/service-base";
import type { LoanOffer } from "@/records/applications";
import type { StepContext } from "../step";

const placeOf = ({ application: { submissionId, productGroupSerialNumber } }: StepContext) => ({ submissionId, productGroupSerialNumber });

export const fetchOffers = (about: StepContext): Promise<readonly LoanOffer[]> =>
  fetchList("offerDetails", { url: "submissions/{submissionId}/products/{productGroupSerialNumber}/offers" }, placeOf(about));

const selected = "submissions/{submissionId}/products/{productGroupSerialNumber}/selectedOffer";

/**
 * Returns undefined if nothing is selected. An answer with just `{ offerId: "OF502" }` is
 * completed from the list of offers, by looking for the same ID there.
 */
export async function fetchSelectedOffer(about: StepContext): Promise<LoanOffer | undefined> {
  const chosen: LoanOffer[] = await fetchList("offerDetails", { url: selected }, placeOf(about));
  // Some banks only return the offer's ID here.
  const [offer] = await withDetails(
    chosen,
    "offerName",
    async ({ offerId }) => (await fetchOffers(about)).find((made) => made.offerId === offerId)!,
    unlessFailed,
  );
  return offer;
}

export const selectOffer = (about: StepContext, offerId: string): Promise<unknown> =>
  baseService.add({ url: selected, body: { offerId }, repeatable: true }, placeOf(about));
