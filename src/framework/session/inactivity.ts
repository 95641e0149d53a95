import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { hasSession } from "@/base-models/service-base";
import { fetchOwnUser } from "@/records/own-user";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/dashboard";
import { signOutInactive } from "./sign-out";

const lastUsedKey = "last-used";
/** How often the page saves that it's used, and checks when any window was last used, in ms. */
const interval = 10_000;
/** How long the bank keeps a session that isn't used, in ms. */
const sessionTime = bank.sessionMinutes * 60_000;
/** How long before the end of the session the user is warned, in ms. */
const warningTime = 2 * 60_000;

const uses = ["keydown", "pointerdown", "pointermove", "wheel", "click", "focusin"]; // screen readers don't pass on every key

/**
 * Signs the user out once no window has been used for as long as the bank keeps a session. The bank doesn't tell the page when it ends the
 * session, so the page would continue to show the user's data.
 */
export function watchInactivity(): void {
  let lastSaved = 0;
  let lastCall = Date.now();
  let isWarned = false;
  const check = () => {
    const unused = Date.now() - Number(localStorage.getItem(lastUsedKey) ?? lastSaved);
    if (unused >= sessionTime && hasSession()) return signOutInactive();
    const isEnding = unused >= sessionTime - warningTime && hasSession();
    if (isEnding === isWarned) return;
    isWarned = isEnding;
    if (isEnding) showMessages(null, [nls.sessionEnds], "INFO");
    else closeNotificationMessages("info");
  };
  const noteUse = () => {
    if (Date.now() - lastSaved < interval) return;
    lastSaved = Date.now();
    localStorage.setItem(lastUsedKey, `${lastSaved}`);
    check();
    // While the user fills in a long form, the bank gets no requests and would end the session.
    if (lastSaved - lastCall < sessionTime / 2 || !hasSession()) return;
    lastCall = lastSaved;
    fetchOwnUser({ showMessage: false, throttle: false }).catch(() => {});
  };
  noteUse();
  for (const use of uses) addEventListener(use, noteUse, { capture: true, passive: true });
  setInterval(check, interval);
  document.addEventListener("visibilitychange", check); // the computer may have been asleep
}
