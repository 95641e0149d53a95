import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { AlertSubscription } from "@/records/alerts";
import type { ModuleId } from "./modules";

/** An alert that users can subscribe to, or that the bank sends to all of them. */
export interface Alert {
  id: string;
  name: string;
  description: string;
  /** `S` if users can subscribe to the alert, `M` if it's mandatory. */
  alertType: "S" | "M";
  /** True if the user can set a minimum amount for the alert. */
  takesLimit: boolean;
}

export interface AlertOffer {
  /** The accounts that alerts can be about, with the currency of their amounts. */
  accounts: readonly (Identifier & { currencyCode: string })[];
  alerts: readonly Alert[];
  subscriptions: readonly AlertSubscription[];
}

/** The alerts that a user has chosen in one module. Without a user ID, it's the signed-in user. */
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
