import type { User } from "../../data/users";
import { now } from "../../server/clock";
import { stored } from "../../server/state";

export const defaultMode = "SMS";

/** The new delivery mode that each user has chosen, and when it takes effect. */
const changes = stored(() => new Map<User, { mode: string; from: string }>());

/** How one-time passwords reach a user now, how they do by default, and a chosen mode that hasn't taken effect yet. */
export function deliveryOf(user: User) {
  const pending = changes.get(user);
  if (pending && Date.parse(pending.from) <= now().getTime()) {
    user.preferences.otpDeliveryMode = pending.mode;
    changes.delete(user);
  }
  return { currentMode: user.preferences.otpDeliveryMode ?? defaultMode, defaultMode, pending: changes.get(user) };
}

const ways: Record<string, string> = { SMS: "SMS", EMAIL: "email", BOTH: "SMS and email" };
/** How codes reach a user now, in words, e.g. "SMS and e-mail". */
export const wayTo = (user: User): string => ways[String(deliveryOf(user).currentMode)]!;

/** Users who have the app that shows one-time passwords offline, with the token by which it was registered. */
export const offlineApps = stored((): { user: User; registration: { referenceNumber: string } }[] => []);
export const offlineTokenOf = (user: User): string | undefined =>
  offlineApps.find((one) => one.user === user)?.registration.referenceNumber;

/**
 * Changing where codes are sent needs a code itself, which still goes the current way. Otherwise, someone who finds an open session could
 * redirect the codes and confirm anything.
 */
export const deliveryTask = { code: "UM_N_ODM", name: "OTP Delivery", challenge: "OTP", approval: false } as const;

/**
 * Changes how codes reach a user. It takes effect after 24 hours, so that someone who finds an open session can't get the codes at once.
 * Choosing the current mode cancels a pending change. Returns true if the mode will change.
 */
export function changeDelivery(user: User, mode: string): boolean {
  const stays = deliveryOf(user).currentMode === mode;
  if (stays) changes.delete(user);
  else changes.set(user, { mode, from: new Date(now().getTime() + 24 * 3_600_000).toISOString() });
  return !stays;
}
