import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Amount, Identifier } from "@/records/values";
import type { ModuleId } from "./modules";

export type Channel = "EMAIL" | "SMS" | "ON_SCREEN" | "PUSH";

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

export interface Subscription {
  alertId: string;
  description: string;
  /** In modules that have accounts. */
  accountId?: Identifier;
  /** None for one that is given up. */
  channels: readonly Channel[];
  /** No lesser amount raises it. */
  transactionLimit?: Amount;
}

export interface Offer {
  /** Each with the currency in which its amounts are told. */
  accounts: readonly (Identifier & { currencyCode: string })[];
  alerts: readonly Alert[];
  subscriptions: readonly Subscription[];
}

/** What a user has chosen in one module. Without a name it's the signed-in user. */
export interface Choice {
  moduleId: ModuleId;
  userId?: string;
  subscriptions: readonly Subscription[];
}

export const fetchOffer = (moduleId: ModuleId, userId?: string): Promise<Offer> =>
  userId
    ? baseService.fetch({ url: "users/{userId}/alertSubscriptions/{moduleId}" }, { userId, moduleId })
    : baseService.fetch({ url: "alertSubscriptions/{moduleId}" }, { moduleId });

export function saveChoice({ moduleId, userId, subscriptions }: Choice): Promise<Answer> {
  const data = JSON.stringify({ subscriptions });
  return userId
    ? baseService.update({ url: "users/{userId}/alertSubscriptions/{moduleId}", data }, { userId, moduleId })
    : baseService.update({ url: "alertSubscriptions/{moduleId}", data }, { moduleId });
}
