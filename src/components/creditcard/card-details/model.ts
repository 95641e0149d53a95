/*
 * Holds the requests behind the actions on the card details page. The names in braces in an
 * address are filled from the last argument, so the two must match.
 */
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { CreditCardRequest } from "@/records/credit-cards";

/**
 * Takes the new state, not a toggle. The page passes the answer to finishChange.
 */
export const updateInternationalUsage = (creditCard: string, isInternationalUsageAllowed: boolean): Promise<Answer> =>
  baseService.update(
    { url: "accounts/cards/credit/{creditCard}/internationalusage", body: { creditCard, isInternationalUsageAllowed } },
    { creditCard },
  );

export const fetchBillCycles = (): Promise<readonly Enumerated[]> => enumeration("billcycles");

/**
 * The answer is typed as a card request, from which the review screen reads the serviceID.
 */
export const updateBillCycle = (creditCardId: string, billingCycleDay: string): Promise<CreditCardRequest> =>
  baseService.update({ url: "accounts/cards/credit/{creditCardId}/billcycle", body: { billingCycleDay, reason: "" } }, { creditCardId });

/** The address of the loyalty portal for this card. */
export const fetchLoyaltyPortal = (creditCardId: string): Promise<string> =>
  fetchRecord("location", { url: "accounts/cards/credit/{creditCardId}/rewardPoints" }, { creditCardId });

/**
 * RewardPoints awaits this before it signs the customer out.
 */
export const redeemRewardPoints = (): Promise<Answer> => baseService.add({ url: "accounts/cards/credit/rewardPoints" });
