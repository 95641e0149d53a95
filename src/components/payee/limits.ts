import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { type PayeePlace, type PlacedPayee, payeeUrl, placedPayee } from "@/records/payees";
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

/** What is to hold next: a change begins with it, or it would undo the one before. */
export const comingLimits = ({ next, ...today }: CurrentLimits): PayeeLimits => next ?? today;

export const fetchLimits = (place: PayeePlace): Promise<CurrentLimits> => fetchPlacedLimits(placedPayee(place));

export const fetchPlacedLimits = ({ groupId, payeeId, payeeType }: PlacedPayee): Promise<CurrentLimits> =>
  baseService.fetch({ url: `${payeeUrl}/limits`, mayLack: true }, { groupId, payeeId, payeeType });

export const setLimits = ({ daily, monthly, ...place }: PlacedPayee & PayeeLimits): Promise<Answer<CurrentLimits>> =>
  baseService.update({ url: `${payeeUrl}/limits`, data: JSON.stringify({ daily, monthly }) }, place);
