/*
 * Holds a deposit application to the limits of the offer it names. The offer's own amount and term
 * limits are reshaped into the structure that checkTerms expects, and that function does the
 * comparison.
 */
import type { Amount } from "@/base-models/values";
import type { CardTerms } from "@/records/products";
import { later } from "../../data/dates";
import { checkTerms } from "../../deposits/data/deposit-products";
import { offers } from "../../products/data/product-catalogue";
import { today } from "../../server/clock";
import type { Submission } from "./submissions";

/** Refuses a deposit whose amount or term is outside the limits of the chosen offer. */
export function checkOffered({ offerId }: Submission, principal: Amount, term: Parameters<typeof later>[1]): void {
  const { termDepositOfferDetails } = (offers.find((offer) => offer.offerId === offerId)?.details ?? {}) as Record<
    string,
    Required<CardTerms>
  >;
  // Without term deposit details there are no limits to compare with, so nothing is refused.
  if (!termDepositOfferDetails) return;
  const { minDepositAmount: minAmount, maxDepositAmount: maxAmount, minTerm, maxTerm } = termDepositOfferDetails;
  const limits = {
    amountParameters: [{ currency: minAmount.currency, minAmount, maxAmount }],
    tenureParameter: { minTenure: { ...minTerm, days: 0 }, maxTenure: { ...maxTerm, days: 0 } },
  };
  // The term is passed as an end date counted from today.
  checkTerms(limits, principal, later(today(), term));
}
