import { compareStructural, reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef } from "react";
import type { Reading } from "@/base-models/calls/reading";
import styles from "./results.module.css";

interface Props {
  reading: Pick<Reading<unknown>, "value" | "busy" | "failed"> & { clear?: () => void };
  /**
   * Returns the search criteria. As soon as they change, the results are removed and pending reads are ignored, as they are for the old
   * criteria.
   */
  by?: () => unknown;
  /** True if the user hasn't asked for the results yet. The page then doesn't scroll to them. */
  still?: boolean;
  children: ReactNode;
}

/** Shows what a form has found, below it. The page scrolls there, as it would be out of sight on a phone. */
export const Results = observer(({ reading, by, still, children }: Props) => {
  const place = useRef<HTMLDivElement>(null);
  const { value, busy, failed } = reading;
  const isThere = value !== undefined || busy || failed;
  useEffect(() => by && reaction(by, () => reading.clear?.(), { equals: compareStructural }), [reading, by]);
  useEffect(() => {
    if (isThere && !busy && !still) place.current?.scrollIntoView?.({ block: "nearest", behavior: "smooth" });
  }, [isThere, busy, still]);
  return (
    isThere && (
      <div ref={place} className={styles.results}>
        {children}
      </div>
    )
  );
});
