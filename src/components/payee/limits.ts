import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type CurrentLimits, type PayeeLimits, type PlacedPayee, payeeUrl } from "@/records/payees";

/** What is to hold next: a change begins with it, or it would undo the one before. */
export const comingLimits = ({ next, ...today }: CurrentLimits): PayeeLimits => next ?? today;

export const setLimits = ({ daily, monthly, ...place }: PlacedPayee & PayeeLimits): Promise<Answer<CurrentLimits>> =>
  baseService.update({ url: `${payeeUrl}/limits`, body: { daily, monthly } }, place);
