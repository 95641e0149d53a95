import { useEffect, useState } from "react";
import { type Reading, reading } from "./reading";

/** What an element reads for itself as soon as it is shown. */
export function useReading<T>(call: () => Promise<T>): Reading<T> {
  const [own] = useState(() => reading(call));
  useEffect(() => void own.read(), [own]);
  return own;
}
