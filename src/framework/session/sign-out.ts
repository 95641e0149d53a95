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
import { signedInUser } from "@/framework/session/signed-in-user";
import { nls } from "@/resources/nls/dashboard";
import { nls as header } from "@/resources/nls/header";
import { isNeededElsewhere } from "./session-in-use";
import { giveReason, loginModule, signInAgain } from "./sign-in-again";
import { signedInCustomer } from "./visit";

/** Whether the user has signed out. The page shows nothing of him from then on, also while the bank has yet to hear of it. */
export const signedOut = observable.box<false | "just now" | "unheard">(false);

/** Whoever has come for something, such as a merchant's payment, and found somebody else signed in, still gets there. */
const afterLogOut = () => {
  giveReason(nls.loggedOut);
  switchPage({ module: loginModule(), redirect_url: QueryParams.get("redirect_url") }, false);
};

export async function logOutAtBank(): Promise<Answer> {
  navigator.serviceWorker?.controller?.postMessage("logout");
  return baseService.remove({ url: "session", headers: { "X-Helpdesk-Key": "" }, showMessage: false, dataType: "text" });
}

/** A session that is gone already is what was asked for. */
const gone = [401, 419, 420];
const isHeard = () =>
  logOutAtBank().then(
    () => true,
    (error) => error instanceof FailedCall && (gone.includes(error.status) || error.statusText === "abort"),
  );

/** Set while the bank has yet to hear that the user has signed out. The browser tells its other windows. */
export const unheardKey = "signed-out";
const retryAfter = 5000;
const aWhile = () =>
  new Promise((resolve) => {
    setTimeout(resolve, retryAfter);
    addEventListener("online", resolve, { once: true });
  });

/** Whoever opens the app next isn't let into a session that its user has left, though the bank still has it open. */
export const isLogoutPending = (): boolean => !!localStorage.getItem(unheardKey);

/** Another session has taken the place of the one that was left: ending it now would end the new one. */
export const forgetUnheard = (): void => localStorage.removeItem(unheardKey);

/** The access manager in front of the bank ends its own session, too. */
const leaveAccessManager = async () => {
  if (configuration.authenticator !== "QUMAAuthenticator") await fetch("/logout", { method: "POST", redirect: "manual" }).catch(() => {});
};

/** Leaves the page with all that it kept of the user, and ends the session at the bank, as soon as that can be reached. */
export const signOut = (): Promise<void> => leaveFor();

let next: string | undefined;

/** Whoever signs out on this page comes back to it, in place of the login: it is meant for somebody else. */
export function returnHere(): void {
  next = location.href;
}

/** What its user is asked before the session ends for all windows. */
async function whatIsLost(): Promise<string | undefined> {
  if (await isWriting()) return nls.logOutNow;
  return (await isNeededElsewhere()) ? nls.unsentElsewhere : undefined;
}

/** Signs out who came from elsewhere, and goes back there in place of the login. */
export async function leaveFor(destination = next): Promise<void> {
  const question = isLogoutPending() ? undefined : await whatIsLost(); // whoever has signed out already was asked then
  if (question && !(await askUser(header.topProfile.labels.logout, question))) return;
  await leave(async () => {
    if (destination && isSafeUrl(destination)) {
      await leaveAccessManager();
      return location.assign(destination);
    }
    const platform = await getInstance();
    platform.callBehaviour("logOut", afterLogOut, configuration.authenticator);
  });
}

/** Signs out who has left the page alone. The login form says why, and leads back. */
export const leaveUnused = (): Promise<void> => leave(() => signInAgain(nls.sessionExpired));

/** Whoever has signed out in another window has done so here, too. */
export const signOutToo = (): Promise<void> => leave(() => signInAgain(nls.signedOutElsewhere), false);

/** What was handed on for a screen that waits until its visitor has signed in. */
export function keptForSignIn(): object | undefined {
  const { redirect_url = "" } = QueryParams.get();
  return QueryParams.get("homeComponent", redirect_url) ? handoff() : undefined;
}

/**
 * Ends the session that a visitor has opened, and begins the page anew with what is asked for. What waits until he has signed in still does. A
 * customer's session stays: he may have signed in in another window. So does one that the visitor still needs in another window.
 */
export async function endVisit(asked: PageArguments, isOpen = hasSession()): Promise<void> {
  if (!isOpen || signedOut.get()) return;
  signedOut.set("just now"); // what would be typed meanwhile would be lost
  const isCustomers = await signedInUser().catch(() => true);
  const isNeeded = await isNeededElsewhere();
  signedOut.set(false);
  if (isCustomers) return;
  const kept = keptForSignIn();
  await leave(() => switchPage({ redirect_url: QueryParams.get("redirect_url"), ...asked }, false, kept), !isNeeded);
}

/** Ends a session that has come of a login that had ended: nobody is to find it. The page that was chosen instead stays. */
export async function endUnwanted(): Promise<void> {
  localStorage.setItem(unheardKey, "1"); // without a connection, the next page goes on with it
  if (await isHeard()) forgetUnheard();
  else endUnwantedLater();
  signedInCustomer.set(""); // whose session it has replaced
  forgetTokens();
  (await getInstance()).callBehaviour("setAuthToken", ""); // a visitor's calls would open the session anew
  await leaveAccessManager();
}

/** Another login may have taken its place by then. */
async function endUnwantedLater(): Promise<void> {
  await aWhile();
  await currentLogin.sent;
  if (isLogoutPending()) holdLogins(endUnwanted());
}

async function leave(goOn: () => unknown, endsSession = true): Promise<void> {
  if (signedOut.get()) return;
  signedOut.set("just now");
  forgetUser();
  if (endsSession) localStorage.setItem(unheardKey, "1");
  const late = setTimeout(() => signedOut.set("unheard"), retryAfter);
  await endLogin();
  await inTurn(tellBank);
  clearTimeout(late);
  stopCalls();
  await goOn();
}

/** One window tells the bank. If it is closed before that has heard, the next one does. */
const inTurn = (tell: () => Promise<void>): Promise<void> => navigator.locks?.request(unheardKey, tell) ?? tell();

async function tellBank(): Promise<void> {
  while (isLogoutPending() && !(await isHeard())) {
    signedOut.set("unheard");
    await aWhile();
  }
  forgetUnheard();
}
