import { Children, type ReactNode, useLayoutEffect, useReducer, useState } from "react";
import { Arriving } from "@/framework/component";
import styles from "./in-order.module.css";

/** Components below each other, of which each appears once those above it are there: none moves another as it comes. */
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
  /** The last part that is shown. What a part loads later on hides nothing any more. */
  const [last, setLast] = useState<number>();
  useLayoutEffect(() => {
    const next = onTheirWay.findIndex((count, at) => count > 0 && at >= (last ?? 0));
    setLast(next < 0 ? parts.length : next);
  });
  return parts.map((part, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: none moves
    <Arriving key={at} value={arrivals[at]!}>
      <div className={styles.part} hidden={at > (last ?? at)}>
        {part}
      </div>
    </Arriving>
  ));
}
