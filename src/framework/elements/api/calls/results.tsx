import { compareStructural, reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef } from "react";
import type { Reading } from "@/base-models/calls/reading";
import styles from "./results.module.css";

interface Props {
  reading: Pick<Reading<unknown>, "value" | "busy" | "failed"> & { clear?: () => void };
  /** The criteria. What was found for others would be taken for theirs: it goes as soon as they change, and what is still on its way with it. */
  by?: () => unknown;
  /** The user hasn't asked for it yet: the page stays where it is. */
  still?: boolean;
  children: ReactNode;
}

/** What a form has brought, below it. It comes into view by itself, as on a phone nobody would see it there. */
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
