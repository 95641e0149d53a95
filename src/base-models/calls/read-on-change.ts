import { compareStructural, reaction } from "mobx";
import type { Reading } from "@/base-models/calls/reading";

/** While somebody is typing, nothing is asked. */
const pause = 200;

/**
 * Reads anew when what was entered changes: `readOnChange(quote, () => (amount ? [amount, currency] : undefined))`. What was told before is
 * forgotten at once, and a form waits for the answer from then on. Returns how to end it.
 */
export function readOnChange<Args extends unknown[]>(
  reading: Pick<Reading<unknown, Args>, "read" | "clear" | "busy">,
  asked: () => [...Args] | undefined,
): () => void {
  let wait: ReturnType<typeof setTimeout> | undefined;
  const end = () => {
    if (wait !== undefined) reading.clear();
    clearTimeout(wait);
    wait = undefined;
  };
  const ask = (now: Args | undefined) => {
    end();
    reading.clear();
    if (!now) return;
    reading.busy = true;
    wait = setTimeout(() => {
      wait = undefined;
      reading.read(...now);
    }, pause);
  };
  const stop = reaction(asked, ask, { fireImmediately: true, equals: compareStructural });
  return () => {
    stop();
    end();
  };
}
