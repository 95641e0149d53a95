import { addEvent } from "@/base-models/events";
import { forgetUser } from "@/base-models/language";
import { beginForAnother, hasSession, stopCalls } from "@/base-models/service-base";
import { nls } from "@/resources/nls/dashboard";
import { signInAgain } from "./sign-in-again";

const key = "signed-in";

/** Lets the browser's other windows know who has signed in; nobody, once that user has signed out. Nothing of it is kept. */
export function tellOtherWindows(userName: string): void {
  localStorage.setItem(key, userName);
  localStorage.removeItem(key);
}

/**
 * All windows share one session. A page that shows another user's records, or those of nobody any more, starts anew. So does a visitor's, without a
 * name: what he has begun, such as an application, would go on in the name of who has signed in.
 */
export function followSession(userName = ""): void {
  addEvent("session", {
    element: window,
    eventName: "storage",
    eventHandler({ key: changed, newValue }) {
      if (changed !== key || newValue === null || newValue.toLowerCase() === userName.toLowerCase()) return;
      if (!userName && !hasSession()) return; // nothing was begun
      if (newValue) return beginForAnother();
      forgetUser();
      stopCalls();
      signInAgain(nls.signedOutElsewhere);
    },
  });
  if (userName) tellOtherWindows(userName);
}
