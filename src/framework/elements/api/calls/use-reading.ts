import { useLayoutEffect, useState } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";

/** What an element reads for itself as soon as it is shown. `onAnswer` takes what follows from the answer, as with `reading`. */
export function useReading<T>(call: () => Promise<T>, onAnswer?: (answer: T) => void): Reading<T> {
  const [own] = useState(() => reading(call, onAnswer));
  // Before the form around it could take it for nothing to wait for. What comes once the element is gone does nothing.
  useLayoutEffect(() => {
    own.read();
    return own.clear;
  }, [own]);
  return own;
}
