import { observable } from "mobx";
import { addEvent } from "@/base-models/events";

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
