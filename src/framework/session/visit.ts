import { addEvent } from "@/base-models/events";
import { handoff } from "@/base-models/page";

let entered = false;

/** True if a visitor has entered anything since a home page was last shown. */
export const hasEntered = (): boolean => entered;

/** Starts to watch for entries. Call this whenever a home page is shown. */
export function beginVisit(): void {
  entered = false;
  addEvent("entries", {
    element: window,
    eventName: "input",
    eventHandler() {
      entered = true;
    },
  });
}

const leftKey = "page-left";

/** True if the previous page in this window belonged to another site, or if there was none. */
const isFromElsewhere = () => window.navigation?.activation?.from === null;

/**
 * True if a visitor went from an application to another site and has come back, e.g. with the Back button. Call this once, when the page
 * starts, as it also watches for the page being left.
 *
 * Two cases look similar. A phone's browser may close a page to save memory and open it again later: there was no `pagehide` before that.
 * And a page that the browser has kept is reloaded when it's back, so it then follows itself: that is noted as "back".
 */
export function isBackFromElsewhere(): boolean {
  const left = sessionStorage.getItem(leftKey);
  sessionStorage.removeItem(leftKey);
  let isBack = false;
  addEventListener("pageshow", ({ persisted }) => {
    isBack = persisted && isFromElsewhere();
  });
  addEventListener("pagehide", () => handoff() && sessionStorage.setItem(leftKey, isBack ? "back" : "left"));
  return left === "back" || (!!left && isFromElsewhere());
}
