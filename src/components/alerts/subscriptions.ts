import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { AlertSubscription } from "@/records/alerts";
import type { ModuleId } from "./modules";

/** An alert that the bank offers, or sends to everybody. */
export interface Alert {
  id: string;
  name: string;
  description: string;
  /** To subscribe or mandatory. */
  alertType: "S" | "M";
  /** Whether amounts below a limit raise none. */
  takesLimit: boolean;
}

export interface AlertOffer {
  /** Each with the currency in which its amounts are told. */
  accounts: readonly (Identifier & { currencyCode: string })[];
  alerts: readonly Alert[];
  subscriptions: readonly AlertSubscription[];
}

/** What a user has chosen in one module. Without a name it's the signed-in user. */
export interface AlertsChoice {
  moduleId: ModuleId;
  userId?: string;
  subscriptions: readonly AlertSubscription[];
}

export const choiceOfUser = { url: "users/{userId}/alertSubscriptions/{moduleId}" } as const;

export async function fetchOffer(moduleId: ModuleId, userId?: string): Promise<AlertOffer> {
  const offer: Partial<AlertOffer> = await (userId
    ? baseService.fetch(choiceOfUser, { userId, moduleId })
    : baseService.fetch({ url: "alertSubscriptions/{moduleId}" }, { moduleId }));
  return { accounts: [], alerts: [], subscriptions: [], ...offer };
}

export function saveChoice({ moduleId, userId, subscriptions }: AlertsChoice): Promise<Answer> {
  const body = { subscriptions };
  return userId
    ? baseService.update({ ...choiceOfUser, body }, { userId, moduleId })
    : baseService.update({ url: "alertSubscriptions/{moduleId}", body }, { moduleId });
}
