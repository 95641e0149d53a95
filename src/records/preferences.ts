import type { Answer, CallOptions } from "@/base-models/request";
import { baseService, skipReadCache } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** What the bank keeps of a user's wishes. Whatever else it holds travels back unchanged. */
export interface Preferences {
  status?: object;
  /** How one-time passwords reach the user. */
  otpDeliveryMode?: "SMS" | "EMAIL" | "BOTH";
  /** Live help is offered. */
  liveExpEnabled?: boolean;
  /** The bank asks for feedback after each transaction; it does so unless this says no. */
  feedbackEnabled?: boolean;
  /** The primary account of each entity. It is read with its masked number and sent without. */
  operativeAccount?: { determinantValue: string; accountId: Identifier | string }[];
}

export async function fetchPreference(how?: CallOptions): Promise<Preferences> {
  const url = "me/preferences?userID";
  const { status: _, operativeAccount: accounts, ...preferences }: Preferences = await baseService.fetch({ url, ...how });
  // Where there are no entities, the account's is empty, and so left out.
  const operativeAccount = accounts?.map((account) => ({ ...account, determinantValue: account.determinantValue ?? "" }));
  return operativeAccount ? { ...preferences, operativeAccount } : preferences;
}

/** Changes some of them: the bank takes all, as it holds them by then. */
export async function updatePreference(change: (held: Preferences) => Preferences): Promise<Answer> {
  skipReadCache();
  const held = await fetchPreference();
  const body: Preferences = { ...held, ...change(held) };
  return baseService.update({ url: "me/preferences", body });
}
