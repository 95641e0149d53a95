import { runInAction } from "mobx";
import { fetchOfferDetails } from "@/components/home/offers-panel/offers";
import { FailedCall } from "@/framework/base-models/request";
import type { Application } from "./application";

/**
 * Learns what the catalogue says of the offer that is applied for. Those for loans are made in the course of the application, and aren't in it.
 * Without an answer the application goes on: the bank checks it against the terms.
 */
export async function readOffer(application: Application): Promise<void> {
  const { offer, productClassName } = application;
  if (!offer || productClassName === "LOANS") return;
  try {
    const { applicationFees, offerAdditionalDetails: details = {} } = await fetchOfferDetails(offer.offerId, productClassName, false);
    const terms = details.cardOfferDetails ?? details.termDepositOfferDetails ?? details.demandDepositOfferDetails;
    runInAction(() => Object.assign(offer, { offerName: terms?.name, applicationFees, terms }));
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
  }
}
