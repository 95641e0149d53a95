import { IconArrowsHorizontal } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type KeyboardEvent, type PointerEvent, useRef, useState } from "react";
import { nls } from "@/resources/nls/map";
import { type Bound, currentOf } from "../fields/field-state";
import styles from "./map-input.module.css";

interface Props extends Bound<number> {
  /** How long a kilometre is, in pixels. */
  kilometre: number;
}

const smallest = 0.1;
const largest = 1000;
const keys: Record<string, number> = { ArrowUp: 1.1, ArrowRight: 1.1, ArrowDown: 1 / 1.1, ArrowLeft: 1 / 1.1 };

/** How far a search reaches from the middle of a map. Its handle is drawn by mouse, finger or arrow keys. */
export const SearchCircle = observer(({ kilometre, ...radius }: Props) => {
  const [drawn, setDrawn] = useState<number | null>(null);
  const circle = useRef<HTMLDivElement>(null);
  const reach = drawn ?? currentOf(radius) ?? 0;
  const within = (value: number) => Number(Math.min(largest, Math.max(smallest, value)).toFixed(2));

  const draw = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent) => {
    if (!currentTarget.hasPointerCapture(pointerId)) return;
    const { left, top, width, height } = circle.current!.getBoundingClientRect();
    setDrawn(within(Math.hypot(clientX - left - width / 2, clientY - top - height / 2) / kilometre));
  };
  const release = () => {
    if (drawn) radius.onChange(drawn);
    setDrawn(null);
  };
  const press = (event: KeyboardEvent) => {
    const factor = keys[event.key];
    if (!factor) return;
    event.preventDefault(); // else the map would scroll
    radius.onChange(within(reach * factor));
  };

  const length = reach * kilometre;
  return (
    <>
      <div ref={circle} className={styles.circle} style={{ width: 2 * length, height: 2 * length }} />
      <div className={styles.here} />
      <div
        role="slider"
        tabIndex={0}
        className={styles.handle}
        style={{ left: length }}
        aria-label={nls.resizeCircle}
        title={nls.resizeCircle}
        aria-valuemin={smallest}
        aria-valuemax={largest}
        aria-valuenow={reach}
        aria-valuetext={`${reach.toFixed(2)}Km`}
        onPointerDown={({ currentTarget, pointerId }) => currentTarget.setPointerCapture(pointerId)}
        onPointerMove={draw}
        onPointerUp={release}
        onPointerCancel={() => setDrawn(null)}
        onKeyDown={press}
      >
        <IconArrowsHorizontal size={16} />
        <span>{reach.toFixed(2)}Km</span>
      </div>
    </>
  );
});
