import { type TouchEvent, useRef } from "react";
import { device } from "@/base-models/device";
import type { Action } from "./action";

/** How far a row has to be swiped to run its action, in pixels. */
const far = 80;

/**
 * Returns the props by which a table's row can be swiped on a small screen. Swiping it to one side runs the action that appears at the
 * other end.
 */
export function useSwipe(offered: readonly Action[], run: (action: Action) => void) {
  const began = useRef<{ x: number; y: number } | null>(null);
  const at = (end: Action["swipe"]) => (device.small ? offered.find(({ swipe }) => swipe === end) : undefined);
  const [start, end] = [at("start"), at("end")];
  if (!start && !end) return {};
  /**
   * Returns how far the row has been swiped, and the action that this shows. Swiping to the left shows the action at the row's end. On a
   * right-to-left page, that's swiping to the right.
   */
  const drawn = ({ changedTouches, currentTarget }: TouchEvent<HTMLElement>) => {
    const touch = changedTouches[0];
    const x = touch!.clientX - began.current!.x;
    const isAcross = Math.abs(x) > 2 * Math.abs(touch!.clientY - began.current!.y);
    const action = x < 0 === (getComputedStyle(currentTarget).direction !== "rtl") ? end : start;
    return { x: isAcross && action ? x : 0, action };
  };
  return {
    "data-start": start?.label,
    "data-end": end?.label,
    style: { position: "relative", touchAction: "pan-y pinch-zoom" } as const,
    onTouchStart({ touches }: TouchEvent<HTMLElement>) {
      began.current = touches.length === 1 ? { x: touches[0]!.clientX, y: touches[0]!.clientY } : null;
    },
    onTouchMove(event: TouchEvent<HTMLElement>) {
      if (began.current) event.currentTarget.style.translate = `${drawn(event).x}px`;
    },
    onTouchEnd(event: TouchEvent<HTMLElement>) {
      event.currentTarget.style.translate = "";
      if (!began.current) return;
      const { x, action } = drawn(event);
      if (action && Math.abs(x) >= far) run(action);
    },
    onTouchCancel({ currentTarget }: TouchEvent<HTMLElement>) {
      currentTarget.style.translate = "";
    },
  };
}
