import { addEvent } from "@/base-models/events";
import { state } from "./state";

/** Some browsers end a page's calls as soon as the user leaves it. After this time, in ms, they have done so. */
const endedWithin = 1000;
/** How long to wait for the next page before failed calls are reported, in ms. */
const nextPageWithin = 10_000;

/**
 * Watches for the user leaving the page. A browser may keep the page and show it again for a moment, until it has reloaded. No calls
 * continue then, as it may be another user who has pressed Back.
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
      // The browser may ask whether to leave. Timers stop until the user has answered, so the time starts after that.
      setTimeout(() => setTimeout(() => (state.leavesPage = false), endedWithin));
    },
  });
}

/**
 * Returns a signal that aborts when the user leaves the page, when `givenUp` aborts, or when the time is up. Some supported browsers lack
 * `AbortSignal.any`.
 */
export function endOfCall(milliseconds: number, givenUp?: AbortSignal): AbortSignal {
  const end = new AbortController();
  const late = AbortSignal.timeout(milliseconds);
  late.addEventListener("abort", () => end.abort(late.reason));
  for (const signal of [state.left.signal, givenUp]) signal?.addEventListener("abort", () => end.abort(), { signal: late });
  return end.signal;
}

/**
 * Fails as soon as `signal` aborts. In the phone's app, `CapacitorHttp` replaces `fetch` and continues after that. It also sends its own
 * `User-Agent` if none is given.
 */
export const failAtEnd = (signal: AbortSignal): Promise<never> =>
  new Promise((_, fail) => signal.addEventListener("abort", () => fail(signal.reason)));

/**
 * Waits after a failed call until it's clear that the page stays. If the user leaves it, this never resolves: a call that ends with its
 * page hasn't failed, and nothing may follow from it.
 */
export async function waitIfLeaving(): Promise<void> {
  if (state.leavesPage) await new Promise((resolve) => setTimeout(resolve, nextPageWithin));
  if (state.left.signal.aborted) await new Promise(() => {});
}
