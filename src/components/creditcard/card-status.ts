import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/records/values";

/** A card's new status with its reason: active, hotlisted or closed. */
export interface StatusChange {
  statusType: "ACT" | "HTL" | "CLD";
  statusUpdateReason: {
    activateReason?: string;
    hotlistReason?: string;
    cancelReason?: string;
    /** The reason in the customer's own words. */
    reasonDesc?: string;
    comment?: string;
  };
}

/** A card request that the bank fulfils later has a number. */
export type CardRequest = Answer<{ serviceID?: string }>;

/** All changes of a card's status go to one place: only what is sent tells them apart. */
export const updateStatus = ({ creditCardId, ...change }: StatusChange & { creditCardId: Identifier }): Promise<CardRequest> =>
  baseService.update(
    { url: "accounts/cards/credit/{creditCardId}/status", data: JSON.stringify(change) },
    { creditCardId: creditCardId.value },
  );
