import { observable, onBecomeObserved, onBecomeUnobserved } from "mobx";
import { configuration } from "@/base-models/constants/constants";
import { forgetUser } from "@/base-models/language";
import { state } from "./state";

/** True once the session has ended. The dialog that tells the user observes this. */
export const sessionExpired = observable.box(false);
/** The reason for the end of the session. Empty if the bank gave none. */
export const endReason = observable.box("");

let hasDialog = false;
onBecomeObserved(sessionExpired, () => {
  hasDialog = true;
});
onBecomeUnobserved(sessionExpired, () => {
  hasDialog = false;
});

/** True if the bank has a session for this page, which can also be a visitor's. It's recognised by its request tokens. */
export const hasSession = (): boolean => state.nonceEnabled && !state.stopped;

/** True if a response's status says that the session has ended. 420 means that the user or the bank has closed it. */
export const isOver = (status: number): boolean => status === 419 || status === 420;

/**
 * Stops all further calls of the page and shows the user that the session has ended, with the reason. A page without the dialog for this
 * continues, unless the status is 420.
 */
export function endSession(status: number, reason = ""): void {
  if (state.stopped || (status !== 420 && !hasDialog)) return;
  state.stopped = true;
  endReason.set(state.refusal || reason);
  sessionExpired.set(true);
}

/**
 * Loads the signed-in page again, as another user has signed in with this browser. Removes everything about the previous user, except for
 * the language.
 */
export function beginForAnother(): void {
  state.stopped = true;
  forgetUser();
  location.replace(configuration.pages.securePage);
}

/** Stops all further calls without telling the user, who is about to leave the page. */
export function stopCalls(): void {
  state.stopped = true;
}
