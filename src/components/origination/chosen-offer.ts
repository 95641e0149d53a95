import { runInAction } from "mobx";
import { fetchOfferDetails } from "@/records/products";
import type { Application } from "./application";

/** Between what the amount and the term of the chosen deposit have to lie. */
export function depositLimits({ offer, currency }: Application) {
  const { minDepositAmount: min, maxDepositAmount: max, minTerm, maxTerm } = offer?.terms ?? {};
  const isSame = min?.currency === currency;
  return { amount: { min: isSame ? min?.amount : undefined, max: isSame ? max?.amount : undefined }, term: { min: minTerm, max: maxTerm } };
}

/**
 * Learns what the catalogue says of the offer that is applied for. Those for loans are made in the course of the application, and aren't in it. Which
 * card it is, the application's summary tells once it was submitted.
 */
export async function readOffer(application: Application): Promise<void> {
  const { productClassName, tracked } = application;
  const { offerId } = tracked?.summary.creditCardSummaryResponse ?? {};
  if (offerId)
    runInAction(() => {
      application.offer = { offerId };
    });
  const { offer } = application;
  if (!offer || productClassName === "LOANS") return;
  const { applicationFees, offerAdditionalDetails: details = {} } = await fetchOfferDetails(offer.offerId, productClassName, {
    showMessage: false,
  });
  const terms = details.cardOfferDetails ?? details.termDepositOfferDetails ?? details.demandDepositOfferDetails;
  runInAction(() => Object.assign(offer, { offerName: terms?.name, applicationFees, terms }));
}
