import { createContext, type MouseEvent } from "react";
import styles from "./click-guard.module.css";

/** The time that a button gives its user to read. */
const readingTime = (button: Element) => button.getAnimations().find((animation) => animation instanceof CSSAnimation);

const wasReadBy = ({ startTime, effect }: Animation, moment: number): boolean =>
  startTime !== null && (startTime as number) + (effect!.getComputedTiming().endTime as number) <= moment;

/** Begins the time of all buttons anew, or of some. */
function begin(isMeant = (_: Animation) => true): void {
  for (const button of document.getElementsByClassName(styles.button!)) {
    const time = readingTime(button);
    if (time && isMeant(time)) time.startTime = performance.now();
  }
}

/** When the last press of a finger or mouse began. */
let pressedAt = 0;
addEventListener(
  "pointerdown",
  ({ timeStamp }) => {
    pressedAt = timeStamp;
  },
  true,
);

// Whoever goes on pressing because nothing seems to happen has read nothing, however long the buttons are there. It needn't be one of them that is
// pressed: a finger is wider than the gap beside it. Whoever scrolls presses nothing.
addEventListener("pointerup", () => begin((time) => !wasReadBy(time, pressedAt)), true);

/** The page has changed around its buttons: a window that covered them has closed, or a message has come or gone above them. */
export const buttonsMoved = (): void => begin();

/**
 * For a button that sends something: `<Button {...clickGuard}>`. It takes no press of a finger or mouse that began before anybody can have read what
 * stands beside it, whatever that press was meant for, and is pale until then. The style sheet sees to that, but for presses that a busy browser hands
 * over late.
 */
export const clickGuard = {
  className: styles.button,
  onClickCapture(event: MouseEvent): void {
    const time = readingTime(event.currentTarget);
    if (!event.detail || !time) return; // a key's press counts none
    // A screen reader may press without a finger: that counts as begun a second before.
    if (wasReadBy(time, Math.max(pressedAt, event.timeStamp - 1000))) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

/** For one that sends nothing. Whoever double-clicks means it once: what leads on from there isn't pressed by the second. */
export const onlyOnce = {
  onClickCapture(event: MouseEvent): void {
    if (event.detail !== 2) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

/** Around buttons that stand beside one which sends: what they call the bank for is as final, such as "Reject" beside "Accept". */
export const BesideSending = createContext(false);
