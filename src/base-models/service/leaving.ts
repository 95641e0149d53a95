import { addEvent } from "@/base-models/events";
import { state } from "./state";

/** By then a browser that ends the calls of a page at once, on the way to the next one, has done so. */
const endedWithin = 1000;
/** If the next page hasn't come by then, the user is told why this one stands still. */
const nextPageWithin = 10_000;

/**
 * Watches for the end of the page. A browser may keep it, and bring it back for the moment that it takes to be loaded anew: what its user had begun
 * isn't gone on with then, as somebody else may have pressed Back.
 */
export function watchLeaving(): void {
  addEvent("left", {
    element: window,
    eventName: "pagehide",
    eventHandler({ persisted }) {
      if (!persisted) return;
      state.stopped = true;
      state.left.abort();
    },
  });
  addEvent("leaving", {
    element: window,
    eventName: "beforeunload",
    eventHandler() {
      state.leavesPage = true;
      // The browser may ask whether to leave: no time passes until that is answered.
      setTimeout(() => setTimeout(() => (state.leavesPage = false), endedWithin));
    },
  });
}

/** Ends a call with its page, once its user has given it up, or once its time is up. Not all browsers that are served have `AbortSignal.any`. */
export function endOfCall(milliseconds: number, givenUp?: AbortSignal): AbortSignal {
  const end = new AbortController();
  const late = AbortSignal.timeout(milliseconds);
  late.addEventListener("abort", () => end.abort(late.reason));
  for (const signal of [state.left.signal, givenUp]) signal?.addEventListener("abort", () => end.abort(), { signal: late });
  return end.signal;
}

/**
 * Fails with the call's end. In the phone's app `CapacitorHttp` takes the place of `fetch`: it goes on after `signal` has ended the call, and sends a
 * `User-Agent` of its own if none is given.
 */
export const failAtEnd = (signal: AbortSignal): Promise<never> =>
  new Promise((_, fail) => signal.addEventListener("abort", () => fail(signal.reason)));

/** Waits after a call has failed until it is clear that the page stays: what has ended with it is no failure, and nothing follows from it. */
export async function waitIfLeaving(): Promise<void> {
  if (state.leavesPage) await new Promise((resolve) => setTimeout(resolve, nextPageWithin));
  if (state.left.signal.aborted) await new Promise(() => {});
}
