import { Children, type ReactNode, useLayoutEffect, useReducer, useState } from "react";
import { Arriving } from "@/framework/component";
import styles from "./in-order.module.css";

/** Shows components below each other. Each appears once those above it have loaded, so that none of them is moved by a later one. */
export function InOrder({ children }: { children: ReactNode }) {
  const parts = Children.toArray(children);
  const [onTheirWay] = useState(() => parts.map(() => 0));
  const [arrivals] = useState(() =>
    parts.map((_, at) => () => {
      onTheirWay[at]!++;
      return () => {
        onTheirWay[at]!--;
        look();
      };
    }),
  );
  const [, look] = useReducer((looks: number) => looks + 1, 0);
  /** The index of the last visible part. It never decreases: a part that loads something later no longer hides those below. */
  const [last, setLast] = useState<number>();
  useLayoutEffect(() => {
    const next = onTheirWay.findIndex((count, at) => count > 0 && at >= (last ?? 0));
    setLast(next < 0 ? parts.length : next);
  });
  return parts.map((part, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: their order never changes
    <Arriving key={at} value={arrivals[at]!}>
      <div className={styles.part} hidden={at > (last ?? at)}>
        {part}
      </div>
    </Arriving>
  ));
}
