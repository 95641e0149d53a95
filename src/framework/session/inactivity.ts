import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { hasSession } from "@/base-models/service-base";
import { fetchOwnUser } from "@/records/own-user";
import { bank } from "@/resources/bank";
import { nls } from "@/resources/nls/dashboard";
import { leaveUnused } from "./sign-out";

const key = "last-used";
/** How often the page looks, and notes that it is used. */
const moment = 10_000;
const whole = bank.sessionMinutes * 60_000;
/** How long before the end its user is told. */
const notice = 2 * 60_000;

const uses = ["keydown", "pointerdown", "pointermove", "wheel", "click", "focusin"]; // a screen reader keeps many keys to itself

/**
 * The bank ends a session that nobody uses, but a page doesn't hear of it: it would go on showing what it has read. All windows share one
 * session, so they share the time of their last use.
 */
export function endLeftAlone(): void {
  let noted = 0;
  let heard = Date.now();
  let isTold = false;
  const look = () => {
    const unused = Date.now() - Number(localStorage.getItem(key) ?? noted);
    if (unused >= whole && hasSession()) return leaveUnused();
    const isEnding = unused >= whole - notice && hasSession();
    if (isEnding === isTold) return;
    isTold = isEnding;
    if (isEnding) showMessages(null, [nls.sessionEnds], "INFO");
    else closeNotificationMessages("info");
  };
  const note = () => {
    if (Date.now() - noted < moment) return;
    noted = Date.now();
    localStorage.setItem(key, `${noted}`);
    look();
    if (noted - heard < whole / 2 || !hasSession()) return;
    heard = noted;
    fetchOwnUser({ showMessage: false, throttle: false }).catch(() => {}); // the bank only knows of calls, and a long form needs none
  };
  note();
  for (const used of uses) addEventListener(used, note, { capture: true, passive: true });
  setInterval(look, moment);
  document.addEventListener("visibilitychange", look); // a computer that was asleep
}
