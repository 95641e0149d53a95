import { runInAction } from "mobx";
import { fetchOfferDetails } from "@/records/products";
import type { Application } from "./application";

/** Returns the limits for the chosen deposit's amount and term. Amounts in another currency are left out. */
export function depositLimits({ offer, currency }: Application) {
  const { minDepositAmount: min, maxDepositAmount: max, minTerm, maxTerm } = offer?.terms ?? {};
  const isSame = min?.currency === currency;
  return { amount: { min: isSame ? min?.amount : undefined, max: isSame ? max?.amount : undefined }, term: { min: minTerm, max: maxTerm } };
}

/**
 * Adds the details of the chosen offer from the product catalogue. Loans are skipped, as their offers are made during the application.
 * After the submission, the application's summary contains the card offer that was chosen.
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
