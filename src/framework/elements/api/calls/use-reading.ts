import { useLayoutEffect, useState } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";

/** Creates a reading that starts as soon as the element is shown. `onAnswer` is the same as for `reading`. */
export function useReading<T>(call: () => Promise<T>, onAnswer?: (answer: T) => void): Reading<T> {
  const [own] = useState(() => reading(call, onAnswer));
  // Starts before the surrounding form could assume that there is nothing to wait for. If the element is gone, the response does nothing.
  useLayoutEffect(() => {
    own.read();
    return own.clear;
  }, [own]);
  return own;
}
