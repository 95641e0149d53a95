import type { User } from "../../data/users";
import { now } from "../../server/clock";
import { stored } from "../../server/state";

export const defaultMode = "SMS";

/** The modes that users have chosen, and from when on they hold. */
const changes = stored(() => new Map<User, { mode: string; from: string }>());

/** How one-time passwords reach a user, and how they will. */
export function deliveryOf(user: User) {
  const pending = changes.get(user);
  if (pending && Date.parse(pending.from) <= now().getTime()) {
    user.preferences.otpDeliveryMode = pending.mode;
    changes.delete(user);
  }
  return { currentMode: user.preferences.otpDeliveryMode ?? defaultMode, defaultMode, pending: changes.get(user) };
}

const ways: Record<string, string> = { SMS: "SMS", EMAIL: "e-mail", BOTH: "SMS and e-mail" };
/** The way that codes take to a user now. */
export const wayTo = (user: User): string => ways[String(deliveryOf(user).currentMode)]!;

/** Who has the app that shows one-time passwords without a network, by the token with which it was set up. */
export const offlineApps = stored((): { user: User; registration: { referenceNumber: string } }[] => []);
export const offlineTokenOf = (user: User): string | undefined =>
  offlineApps.find((one) => one.user === user)?.registration.referenceNumber;

/** Whoever may have the codes decides with them what the user does: nobody changes that without one that goes where they went before. */
export const deliveryTask = { code: "UM_N_ODM", name: "OTP Delivery", challenge: "OTP", approval: false } as const;

/** Another mode holds after 24 hours, whichever way it was asked for: whoever finds an open session can't have the codes at once. Says if any changes. */
export function changeDelivery(user: User, mode: string): boolean {
  const stays = deliveryOf(user).currentMode === mode;
  if (stays) changes.delete(user);
  else changes.set(user, { mode, from: new Date(now().getTime() + 24 * 3_600_000).toISOString() });
  return !stays;
}
