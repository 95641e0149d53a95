import { observable } from "mobx";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { addressOfRequest } from "@/base-models/service/address";
import { forgetTokens } from "@/base-models/service-base";
import { fetchOwnUser } from "@/records/own-user";
import type { UserProfile } from "@/records/users";

/** User name of the customer who is signed in, as far as the public page knows. Empty for a visitor, and until the bank has been asked. */
export const signedInCustomer = observable.box("");

/** Asks the bank who is signed in, as the public page doesn't know. Undefined for a visitor. */
export async function askForUser(): Promise<UserProfile | undefined> {
  const ask = () => fetchOwnUser({ showMessage: false, throttle: false });
  const hasStatus = (failed: unknown, ...statuses: number[]) => failed instanceof FailedCall && statuses.includes(failed.status);
  const userProfile: UserProfile | undefined = await ask()
    .catch((failed) => {
      if (!hasStatus(failed, 403)) throw failed;
      forgetTokens(); // they may belong to a session that a login in another window has replaced
      return ask();
    })
    .catch((failed) => {
      if (hasStatus(failed, 401, 403)) return undefined;
      throw failed;
    });
  const userName = userProfile?.userName ?? "";
  signedInCustomer.set(userName);
  return userName ? userProfile : undefined;
}

/**
 * Like `askForUser`, but also shows why the bank can't be asked. Use it before opening a visitor's session, which must not replace a
 * customer's.
 */
export async function signedInUser(): Promise<UserProfile | undefined> {
  try {
    return await askForUser();
  } catch (failed) {
    showMessages(failed as FailedCall);
    throw failed;
  }
}

/** True if the browser's session belongs to this user. False if the bank doesn't say so within 3 seconds. Changes nothing on the page. */
export async function isSessionOf(user: string): Promise<boolean> {
  try {
    const response = await fetch(addressOfRequest({ url: "me" }), { cache: "no-store", signal: AbortSignal.timeout(3000) });
    return (await response.json()).userProfile.userName.toLowerCase() === user.toLowerCase();
  } catch {
    return false;
  }
}
