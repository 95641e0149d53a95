import { observable } from "mobx";
import { addEvent } from "@/base-models/events";
import { handoff } from "@/base-models/page";

/** Who has signed in, as the page that everybody sees has learned it. It knows nobody by itself. */
export const signedInCustomer = observable.box("");

let entered = false;

/** Whether the page's visitor has entered anything since he was at a home. */
export const hasEntered = (): boolean => entered;

/** Begins to watch for that, at each home anew. */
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

/** Only the first page of the bank after another site comes from nowhere. */
const isFromElsewhere = () => window.navigation?.activation?.from === null;

/**
 * Whether a visitor who has begun something went to another site from there, and the page is opened by Back. A phone's browser that has closed the
 * page only for want of room opens it in the same way, but never told it that it was left. One that was kept by the browser is loaded anew once it is
 * back, and comes from itself then.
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
