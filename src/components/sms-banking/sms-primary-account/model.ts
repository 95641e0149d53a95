import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

export interface Preference {
  status?: object;
  /** The primary account of each entity. It is read with its masked number and sent without. */
  operativeAccount?: { determinantValue: string; accountId: Identifier | string }[];
}

export const mePreference = (): Promise<Preference> => baseService.fetch({ url: "me/preferences?userID" });

export const updatePreference = (preference: Preference): Promise<object> =>
  baseService.update({ url: "me/preferences", body: preference });
