import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type CurrentLimits, type PayeeLimits, type PlacedPayee, payeeUrl } from "@/records/payees";

/**
 * Returns the limits that a new change starts from. If an earlier change only applies from tomorrow, it's included, as it would be undone
 * otherwise.
 */
export const comingLimits = ({ next, ...today }: CurrentLimits): PayeeLimits => next ?? today;

export const setLimits = ({ daily, monthly, ...place }: PlacedPayee & PayeeLimits): Promise<Answer<CurrentLimits>> =>
  baseService.update({ url: `${payeeUrl}/limits`, body: { daily, monthly } }, place);
