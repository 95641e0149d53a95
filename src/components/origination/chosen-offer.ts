import { runInAction } from "mobx";
import { fetchOfferDetails } from "@/components/home/offers-panel/offers";
import type { Application } from "./application";

/** Learns what the catalogue says of the offer that is applied for. Those for loans are made in the course of the application, and aren't in it. */
export async function readOffer({ offer, productClassName }: Application): Promise<void> {
  if (!offer || productClassName === "LOANS") return;
  const { applicationFees, offerAdditionalDetails: details = {} } = await fetchOfferDetails(offer.offerId, productClassName, false);
  const terms = details.cardOfferDetails ?? details.termDepositOfferDetails ?? details.demandDepositOfferDetails;
  runInAction(() => Object.assign(offer, { offerName: terms?.name, applicationFees, terms }));
}
