import { addEvent } from "@/base-models/events";
import { forgetUser } from "@/base-models/language";
import { QueryParams, switchPage } from "@/base-models/page";
import { beginForAnother, endSession, forgetTokens, hasSession, stopCalls } from "@/base-models/service-base";
import { endLogin } from "@/base-models/session/current-login";
import { tellWindows } from "@/base-models/session/tell-windows";
import { nls } from "@/resources/nls/dashboard";
import { helpDesk, lookEndedKey } from "./help-desk";
import { giveReason } from "./sign-in-again";
import { followSignOut, forgetPendingLogout, isLogoutPending, logoutPendingKey } from "./sign-out";

const signedInKey = "signed-in";

/** Tells the browser's other windows who has signed in. */
export function tellSignedIn(userName: string): void {
  forgetPendingLogout();
  tellWindows(signedInKey, userName);
}

const loginSentKey = "login-sent";

/**
 * Cancels the logins of the browser's other windows, because their responses could arrive in any order and leave the browser with a session
 * that the bank has already ended. Returns a function that returns true until another login is sent, in any window.
 */
export function endOtherLogins(): () => boolean {
  const own = `${Math.random()}`;
  localStorage.setItem(loginSentKey, own);
  return () => localStorage.getItem(loginSentKey) === own;
}

/**
 * Makes this page follow what happens to the session in other windows. The README lists the messages. Without `userName`, the page is a
 * visitor's.
 */
export function followSession(userName = ""): void {
  addEvent("session", {
    element: window,
    eventName: "storage",
    eventHandler({ key, newValue }) {
      if (!newValue) return; // the entry was removed
      if (key === loginSentKey) endLogin();
      else if (key === logoutPendingKey) void (userName ? followSignOut() : endLogin());
      else if (key === lookEndedKey && helpDesk()) endSession(420);
      else if (key === signedInKey) followSignIn(userName, newValue);
    },
  });
  if (!userName) return;
  if (isLogoutPending()) followSignOut();
  else tellSignedIn(userName);
}

/** Follows a login in another window. `current` is the user of this page, if any. */
function followSignIn(current: string, next: string): void {
  if (current && next.toLowerCase() !== current.toLowerCase()) beginForAnother();
  else forgetTokens(); // they belong to the session that the login has replaced
  if (!current && hasSession() && isApplying()) endApplication();
}

/** True if the address names a screen, such as an application. That of a wallet's application names only the module. */
const isApplying = () => !!QueryParams.get("homeComponent") || QueryParams.get("module") === "origination";

/** Closes a visitor's application, which would otherwise continue in the name of the user who has signed in. */
function endApplication() {
  stopCalls();
  forgetUser();
  giveReason(nls.applicationEnded);
  switchPage({ module: "login" });
}
