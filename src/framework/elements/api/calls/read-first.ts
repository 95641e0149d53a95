import type { MouseEvent } from "react";
import styles from "./read-first.module.css";

/** When the last press of a finger or mouse began. */
let pressedAt = 0;
addEventListener(
  "pointerdown",
  ({ timeStamp }) => {
    pressedAt = timeStamp;
  },
  true,
);

/** When the page last changed around its buttons: a window that covered them has closed, or a message has come or gone above them. */
let movedAt = 0;
export function buttonsMoved(): void {
  movedAt = performance.now();
}

/**
 * For a button that sends something: `<Button {...readFirst}>`. It takes no press of a finger or mouse that began before anybody can have read what
 * stands beside it, whatever that press was meant for. The style sheet sees to that, but for presses that a busy browser hands over late, and for what
 * has changed around a button that was there.
 */
export const readFirst = {
  className: styles.button,
  onClickCapture(event: MouseEvent): void {
    const shown = event.currentTarget.getAnimations().find((animation) => animation instanceof CSSAnimation);
    if (!event.detail || !shown) return; // a key's press counts none
    const shownAt = (shown.startTime as number | null) ?? Number.POSITIVE_INFINITY;
    const readAt = Math.max(shownAt, movedAt) + (shown.effect!.getComputedTiming().endTime as number);
    // A screen reader may press without a finger: that counts as begun a second before.
    if (Math.max(pressedAt, event.timeStamp - 1000) >= readAt) return;
    event.preventDefault();
    event.stopPropagation();
  },
};
