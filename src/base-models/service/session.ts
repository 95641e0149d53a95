import { observable, onBecomeObserved, onBecomeUnobserved } from "mobx";
import { configuration } from "@/base-models/constants/constants";
import { forgetUser } from "@/base-models/language";
import { state } from "./state";

/** True once the user has to sign in again. The page's dialog for that observes it. */
export const sessionExpired = observable.box(false);
/** What the bank said of it, if anything. */
export const endReason = observable.box("");

let hasDialog = false;
onBecomeObserved(sessionExpired, () => {
  hasDialog = true;
});
onBecomeUnobserved(sessionExpired, () => {
  hasDialog = false;
});

/** Whether the bank keeps one, be it a visitor's. It comes with request tokens. */
export const hasSession = (): boolean => state.nonceEnabled && !state.stopped;

/** The answers of a session that is over: 420 where it was closed, by its user or by the bank. */
export const isOver = (status: number): boolean => status === 419 || status === 420;

/** No call leaves the page any more, and the user learns why. A page without the dialog goes on after a 419. */
export function endSession(status: number, reason = ""): void {
  if (state.stopped || (status !== 420 && !hasDialog)) return;
  state.stopped = true;
  endReason.set(state.refusal || reason);
  sessionExpired.set(true);
}

/** Somebody else has signed in with this browser. The page begins anew, with nothing of the one left for the other. */
export function beginForAnother(): void {
  state.stopped = true;
  forgetUser();
  location.replace(configuration.pages.securePage);
}

/** The user is about to leave, and needs no explanation. */
export function stopCalls(): void {
  state.stopped = true;
}
