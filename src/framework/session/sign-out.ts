import { observable } from "mobx";
import { configuration } from "@/base-models/constants/constants";
import { isSafeUrl } from "@/base-models/is-safe-url";
import { forgetUser } from "@/base-models/language";
import { handoff, type PageArguments, QueryParams, switchPage } from "@/base-models/page";
import { getInstance } from "@/base-models/platform";
import { askUser } from "@/base-models/questions";
import { type Answer, FailedCall } from "@/base-models/request";
import { baseService, forgetTokens, hasSession, isWriting, stopCalls } from "@/base-models/service-base";
import { currentLogin, endLogin, holdLogins } from "@/base-models/session/current-login";
import { nls } from "@/resources/nls/dashboard";
import { nls as header } from "@/resources/nls/header";
import { isNeededElsewhere } from "./session-in-use";
import { giveReason, loginModule, signInAgain } from "./sign-in-again";
import { signedInCustomer, signedInUser } from "./signed-in-user";

/** From "leaving" on, the page shows nothing of its user. "delayed" means that the bank can't be reached yet, and the page says so. */
export const signedOut = observable.box<false | "leaving" | "delayed">(false);

/** Opens the login page. A user who came for something else, such as a merchant's payment, still gets there after the next login. */
const openLoginPage = () => {
  giveReason(nls.loggedOut);
  switchPage({ module: loginModule(), redirect_url: QueryParams.get("redirect_url") }, false);
};

/** Ends the session at the bank. The help desk's own session ends, not the customer's that it's viewing. */
export async function logOutAtBank(): Promise<Answer> {
  navigator.serviceWorker?.controller?.postMessage("logout"); // our service worker ignores this so far
  return baseService.remove({ url: "session", headers: { "X-Helpdesk-Key": "" }, showMessage: false, dataType: "text" });
}

/** Statuses by which the bank says that there is no session any more. */
const noSession = [401, 419, 420];

/** Ends the session at the bank. Returns false if that has to be repeated. */
const endAtBank = () =>
  logOutAtBank().then(
    () => true,
    // "abort": this page sends no more requests, as it already knows that the session is over
    (error) => error instanceof FailedCall && (noSession.includes(error.status) || error.statusText === "abort"),
  );

/** Set in the local storage until the bank has ended a session, e.g. after the user has signed out. This also tells the other windows. */
export const logoutPendingKey = "signed-out";

/** True if a session is to end, e.g. after the user has signed out, but the bank doesn't know yet and would let the next user into it. */
export const isLogoutPending = (): boolean => !!localStorage.getItem(logoutPendingKey);

/** Stops telling the bank. Also called after a login: its session has replaced the one that was to end, and must not end instead. */
export const forgetPendingLogout = (): void => localStorage.removeItem(logoutPendingKey);

/** The longest wait before the bank is told again, and before the user reads that it can't be reached, in ms. */
const retryAfter = 5000;
const untilRetry = () =>
  new Promise((resolve) => {
    setTimeout(resolve, retryAfter);
    addEventListener("online", resolve, { once: true });
  });

/** Ends the session of the access manager in front of the bank, if there is one. */
const leaveAccessManager = async () => {
  if (configuration.authenticator !== "QUMAAuthenticator") await fetch("/logout", { method: "POST", redirect: "manual" }).catch(() => {});
};

/** Signs the user out. Asks first if something would be lost. */
export const signOut = (): Promise<void> => leaveFor();

let next: string | undefined;

/** Makes signing out lead back to this page instead of the login page. For a page that was opened for another user. */
export function returnHere(): void {
  next = location.href;
}

/** Returns what to ask the user before the session ends for all windows. Undefined if nothing would be lost. */
async function questionBefore(): Promise<string | undefined> {
  if (await isWriting()) return nls.logOutNow;
  return (await isNeededElsewhere()) ? nls.unsentElsewhere : undefined;
}

/** Signs the user out and opens an address, e.g. that of the merchant who sent them here. Without a safe one, the login page opens. */
export async function leaveFor(destination = next): Promise<void> {
  const question = isLogoutPending() ? undefined : await questionBefore(); // the user was asked when they signed out
  if (question && !(await askUser(header.topProfile.labels.logout, question))) return;
  await leave(async () => {
    if (destination && isSafeUrl(destination)) {
      await leaveAccessManager();
      return location.assign(destination);
    }
    const platform = await getInstance();
    platform.callBehaviour("logOut", openLoginPage, configuration.authenticator);
  });
}

/** Signs out a user who hasn't used the page for too long. The login form says so, and leads back to the page. */
export const signOutInactive = (): Promise<void> => leave(() => signInAgain(nls.sessionExpired));

/** Follows a user who has signed out in another window. The login form says so, and leads back to the page. */
export const followSignOut = (): Promise<void> => leave(() => signInAgain(nls.signedOutElsewhere), false);

/** Returns what was handed on to the screen that opens after the login. Undefined if no screen waits for that. */
export function keptForSignIn(): object | undefined {
  const { redirect_url = "" } = QueryParams.get();
  return QueryParams.get("homeComponent", redirect_url) ? handoff() : undefined;
}

/**
 * Ends a visitor's session and opens the public page again with `query`. A screen that was to open after the login still does. The session
 * stays if the visitor needs it in another window. Nothing changes if a customer is signed in, which may have happened in another window,
 * or if the bank can't be asked.
 */
export async function endVisit(query: PageArguments, isOpen = hasSession()): Promise<void> {
  if (!isOpen || signedOut.get()) return;
  signedOut.set("leaving"); // anything entered from now on would be lost
  const isCustomers = await signedInUser().catch(() => true);
  const isNeeded = await isNeededElsewhere();
  signedOut.set(false);
  if (isCustomers) return;
  const kept = keptForSignIn();
  await leave(() => switchPage({ redirect_url: QueryParams.get("redirect_url"), ...query }, false, kept), !isNeeded);
}

/** Ends a session that a cancelled or refused login has opened, so that no other user finds it. The page stays open. */
export async function endUnwantedSession(): Promise<void> {
  localStorage.setItem(logoutPendingKey, "1"); // if the bank can't be reached, the next page continues
  if (await endAtBank()) forgetPendingLogout();
  else endUnwantedLater();
  signedInCustomer.set(""); // the login has replaced that customer's session
  forgetTokens();
  (await getInstance()).callBehaviour("setAuthToken", ""); // with it, a visitor's requests would open the session again
  await leaveAccessManager();
}

/** Tries again after a while, unless another login has replaced the session by then. */
async function endUnwantedLater(): Promise<void> {
  await untilRetry();
  await currentLogin.sent;
  if (isLogoutPending()) holdLogins(endUnwantedSession());
}

/**
 * Removes everything about the user from this window, ends the session and opens the next page. `endsSession` is false if another window
 * ends the session or still needs it.
 */
async function leave(openNext: () => unknown, endsSession = true): Promise<void> {
  if (signedOut.get()) return;
  signedOut.set("leaving");
  forgetUser();
  if (endsSession) localStorage.setItem(logoutPendingKey, "1");
  const late = setTimeout(() => signedOut.set("delayed"), retryAfter);
  await endLogin();
  await inTurn(tellBank);
  clearTimeout(late);
  stopCalls();
  await openNext();
}

/** Lets one window at a time tell the bank. If that window is closed too early, the next one continues. */
const inTurn = (tell: () => Promise<void>): Promise<void> => navigator.locks?.request(logoutPendingKey, tell) ?? tell();

async function tellBank(): Promise<void> {
  while (isLogoutPending() && !(await endAtBank())) {
    signedOut.set("delayed");
    await untilRetry();
  }
  forgetPendingLogout();
}
