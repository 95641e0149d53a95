import { compareStructural, reaction } from "mobx";
import type { Reading } from "@/base-models/calls/reading";

/** How long entries must stay unchanged before the bank is asked, in ms. */
const pause = 200;

/**
 * Reads again when the entries change: `readOnChange(quote, () => (amount ? [amount, currency] : undefined))`. The previous value is
 * removed at once, and the reading is busy until the new one arrives. Nothing is read while `asked` returns undefined. Returns a function
 * that stops it.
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
