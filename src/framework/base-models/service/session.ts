import { observable, onBecomeObserved, onBecomeUnobserved } from "mobx";
import { state } from "./state";

/** True once the user has to sign in again. The page's dialog for that observes it. */
export const sessionExpired = observable.box(false);

let hasDialog = false;
onBecomeObserved(sessionExpired, () => {
  hasDialog = true;
});
onBecomeUnobserved(sessionExpired, () => {
  hasDialog = false;
});

/** Answers that end the session. No call leaves the page after one, but a page without the dialog goes on after a 419. */
export const endings: Record<number, () => void> = {
  419() {
    if (!hasDialog) return;
    sessionExpired.set(true);
    state.stopped = true;
  },
  420() {
    state.stopped = true;
  },
};
