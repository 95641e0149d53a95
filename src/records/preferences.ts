import type { Answer, CallOptions } from "@/base-models/request";
import { baseService, skipReadCache } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** A user's preferences. The app sends all other members back unchanged. */
export interface Preferences {
  status?: object;
  /** How one-time passwords reach the user. */
  otpDeliveryMode?: "SMS" | "EMAIL" | "BOTH";
  /** True if the user is offered live help. */
  liveExpEnabled?: boolean;
  /** False if the user doesn't want to be asked for feedback after transactions. If it's missing, the user is asked. */
  feedbackEnabled?: boolean;
  /** The primary account in each business unit. It's returned with its masked number, and sent as the ID alone. */
  operativeAccount?: { determinantValue: string; accountId: Identifier | string }[];
}

export async function fetchPreference(how?: CallOptions): Promise<Preferences> {
  const url = "me/preferences?userID";
  const { status: _, operativeAccount: accounts, ...preferences }: Preferences = await baseService.fetch({ url, ...how });
  // If there are no business units, `determinantValue` is empty, so the bank omits it.
  const operativeAccount = accounts?.map((account) => ({ ...account, determinantValue: account.determinantValue ?? "" }));
  return operativeAccount ? { ...preferences, operativeAccount } : preferences;
}

/** Changes some of the user's preferences. The bank expects all of them, so the current ones are read first. */
export async function updatePreference(change: (held: Preferences) => Preferences): Promise<Answer> {
  skipReadCache();
  const held = await fetchPreference();
  const body: Preferences = { ...held, ...change(held) };
  return baseService.update({ url: "me/preferences", body });
}
