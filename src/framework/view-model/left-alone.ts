import { hasSession } from "@/base-models/service-base";
import { bank } from "@/resources/bank";
import { leaveUnused } from "./sign-out";

const key = "last-used";
/** How often the page looks, and notes that it is used. */
const moment = 10_000;

/**
 * The bank ends a session that nobody uses, but a page doesn't hear of it: it would go on showing what it has read. All windows share one
 * session, so they share the time of their last use.
 */
export function endLeftAlone(): void {
  let noted = 0;
  const note = () => {
    if (Date.now() - noted < moment) return;
    noted = Date.now();
    localStorage.setItem(key, `${noted}`);
  };
  const look = () => {
    const unused = Date.now() - Number(localStorage.getItem(key) ?? noted);
    if (unused >= bank.sessionMinutes * 60_000 && hasSession()) leaveUnused();
  };
  note();
  for (const used of ["keydown", "pointerdown", "pointermove", "wheel"]) addEventListener(used, note, { capture: true, passive: true });
  setInterval(look, moment);
  document.addEventListener("visibilitychange", look); // a computer that was asleep
}
