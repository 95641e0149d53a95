import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import { type Enumerated, enumeration } from "@/framework/elements/api/calls/enumeration";
import type { CreditCardRequest } from "@/records/credit-cards";

export const updateInternationalUsage = (creditCard: string, isInternationalUsageAllowed: boolean): Promise<Answer> =>
  baseService.update(
    { url: "accounts/cards/credit/{creditCard}/internationalusage", data: JSON.stringify({ creditCard, isInternationalUsageAllowed }) },
    { creditCard },
  );

export const fetchBillCycles = (): Promise<readonly Enumerated[]> => enumeration("billcycles");

export const updateBillCycle = (creditCardId: string, billingCycleDay: string): Promise<CreditCardRequest> =>
  baseService.update(
    { url: "accounts/cards/credit/{creditCardId}/billcycle", data: JSON.stringify({ billingCycleDay, reason: "" }) },
    { creditCardId },
  );

/** The address of the loyalty portal for this card. */
export const redeemRewardPointsFetch = (creditCardId: string): Promise<string> =>
  fetchRecord("location", { url: "accounts/cards/credit/{creditCardId}/rewardPoints" }, { creditCardId });

export const redeemRewardPoints = (): Promise<Answer> => baseService.add({ url: "accounts/cards/credit/rewardPoints" });
