import { createContext, type MouseEvent } from "react";
import styles from "./click-guard.module.css";

/** Returns the animation that gives the user time to read before a button can be pressed. */
const readingTime = (button: Element) => button.getAnimations().find((animation) => animation instanceof CSSAnimation);

const wasReadBy = ({ startTime, effect }: Animation, moment: number): boolean =>
  startTime !== null && (startTime as number) + (effect!.getComputedTiming().endTime as number) <= moment;

/** Restarts the time of all buttons, or of those for which `isMeant` returns true. */
function begin(isMeant = (_: Animation) => true): void {
  for (const button of document.getElementsByClassName(styles.button!)) {
    const time = readingTime(button);
    if (time && isMeant(time)) time.startTime = performance.now();
  }
}

/** When the last press by finger or mouse started, in ms since the page was opened. */
let pressedAt = 0;
addEventListener(
  "pointerdown",
  ({ timeStamp }) => {
    pressedAt = timeStamp;
  },
  true,
);

// Users who keep pressing because nothing seems to happen aren't reading, however long the buttons are there. So their time starts again.
// This also counts for presses next to a button, as a finger is wider than the gap, but not for scrolling.
addEventListener("pointerup", () => begin((time) => !wasReadBy(time, pressedAt)), true);

/**
 * Restarts the time for reading. Called when the page has changed around its buttons: a window that covered them has closed, or a message
 * above them has appeared or disappeared.
 */
export const buttonsMoved = (): void => begin();

/**
 * For a button that sends something: `<Button {...clickGuard}>`. It ignores presses by finger or mouse that started before the user can
 * have read the page, e.g. the second one of a double tap, and is pale until then. The style sheet does most of this. The handler is for
 * presses that a busy browser delivers late.
 */
export const clickGuard = {
  className: styles.button,
  onClickCapture(event: MouseEvent): void {
    const time = readingTime(event.currentTarget);
    if (!event.detail || !time) return; // a press of a key always counts
    // Screen readers may press a button without a finger. Such a press counts as started a second ago.
    if (wasReadBy(time, Math.max(pressedAt, event.timeStamp - 1000))) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

/** For a button that sends nothing. Ignores the second press of a double-click, as it could hit something on the next page. */
export const onlyOnce = {
  onClickCapture(event: MouseEvent): void {
    if (event.detail !== 2) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

/** True for buttons next to one that sends something. Their requests are as final, e.g. "Reject" next to "Accept". */
export const BesideSending = createContext(false);
