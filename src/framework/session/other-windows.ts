import { addEvent } from "@/base-models/events";
import { forgetUser } from "@/base-models/language";
import { QueryParams, switchPage } from "@/base-models/page";
import { beginForAnother, endSession, forgetTokens, hasSession, stopCalls } from "@/base-models/service-base";
import { endLogin } from "@/base-models/session/current-login";
import { tellWindows } from "@/base-models/session/tell-windows";
import { nls } from "@/resources/nls/dashboard";
import { helpDesk, lookEndedKey } from "./help-desk";
import { giveReason } from "./sign-in-again";
import { forgetUnheard, isLogoutPending, signOutToo, unheardKey } from "./sign-out";

const key = "signed-in";

/** Lets the browser's other windows know who has signed in. */
export function tellSignedIn(userName: string): void {
  forgetUnheard();
  tellWindows(key, userName);
}

const sentKey = "login-sent";

/**
 * Ends the logins of the browser's other windows. Two answers would come in any order, and the session that the bank has ended could be kept. Returns
 * whether none of them has sent another one since.
 */
export function endOtherLogins(): () => boolean {
  const own = `${Math.random()}`;
  localStorage.setItem(sentKey, own);
  return () => localStorage.getItem(sentKey) === own;
}

/**
 * All windows share one session. A page that shows another user's records, or those of nobody any more, starts anew. So does a visitor's
 * application, without a name: it would go on in the name of whoever has signed in.
 */
export function followSession(userName = ""): void {
  addEvent("session", {
    element: window,
    eventName: "storage",
    eventHandler({ key: changed, newValue }) {
      if (!newValue) return;
      if (changed === sentKey) return void endLogin();
      if (changed === unheardKey) return userName ? signOutToo() : void endLogin();
      if (changed === lookEndedKey && helpDesk()) return endSession(420);
      if (changed !== key) return;
      if (userName && newValue.toLowerCase() !== userName.toLowerCase()) return beginForAnother();
      forgetTokens();
      if (!userName && hasSession() && isApplying()) endApplication();
    },
  });
  if (!userName) return;
  if (isLogoutPending()) signOutToo();
  else tellSignedIn(userName);
}

/** A wallet is applied for at its family's own address, which names no screen to begin with. */
const isApplying = () => !!QueryParams.get("homeComponent") || QueryParams.get("module") === "origination";

function endApplication() {
  stopCalls();
  forgetUser();
  giveReason(nls.applicationEnded);
  switchPage({ module: "login" });
}
