import { endPage, pageSignal } from "../session/page-signal";
import { leaveWrites } from "./repeat";

/** A caller that waits for a response, and the page it belongs to. */
interface Asker {
  isWaiting: () => boolean;
  from?: AbortSignal;
}

export type Askers = readonly Asker[];

let present: Askers | undefined;

/**
 * Makes requests whose responses may be overtaken. Once `isWaiting` returns false, or the user has left the page, a failed read isn't
 * reported.
 */
export function showErrorsWhile<Found>(isWaiting: () => boolean, ask: () => Found): Found {
  const before = present;
  present = [{ isWaiting, from: pageSignal() }];
  try {
    return ask();
  } finally {
    present = before;
  }
}

/** Returns the callers for which something is read now. */
export const askersNow = (): Askers => present ?? [{ isWaiting: () => true }];

/** Assigns reads that start directly after a response to the callers that waited for it. */
export function goOnFor(askers: Askers): void {
  present = askers;
  setTimeout(() => {
    present = undefined;
  });
}

/** Returns the `isWaiting` functions of the callers that still want the response. */
export const waiting = (askers: Askers): (() => boolean)[] =>
  askers.filter(({ isWaiting, from }) => isWaiting() && !from?.aborted).map(({ isWaiting }) => isWaiting);

/** Called when the user has chosen another page, which may still be loading. Failed reads of the present one are no longer reported. */
export function leaveReads(): void {
  endPage();
  present = undefined;
}

/**
 * Called when the user has left the page. Its failed reads are no longer reported, and its writes need confirmation before they are
 * repeated elsewhere.
 */
export function leavePage(): void {
  leaveReads();
  leaveWrites();
}
