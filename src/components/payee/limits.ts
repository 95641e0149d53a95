import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { type PayeePlace, payeeUrl, placedPayee } from "@/records/payees";
import type { Amount } from "@/records/values";

/** What the user allows himself to send to one payee. */
export interface PayeeLimits {
  daily?: Amount;
  monthly?: Amount;
}

/** A change counts from the next day on. */
export interface CurrentLimits extends PayeeLimits {
  next?: PayeeLimits;
}

export const fetchLimits = (place: PayeePlace): Promise<CurrentLimits> =>
  baseService.fetch({ url: `${payeeUrl}/limits`, mayLack: true }, placedPayee(place));

export const setLimits = (place: PayeePlace, limits: PayeeLimits): Promise<Answer<CurrentLimits>> =>
  baseService.update({ url: `${payeeUrl}/limits`, data: JSON.stringify(limits) }, placedPayee(place));
