let pressed: { x: number; y: number; button?: HTMLElement | null } | undefined;
const queued: (() => void)[] = [];

/** How many pixels a hand moves while it presses. */
const still = 4;

window.addEventListener(
  "mousedown",
  ({ clientX: x, clientY: y, button, target }) => {
    pressed = { x, y, button: button ? null : (target as Element).closest?.<HTMLElement>("button") };
  },
  true,
);
window.addEventListener(
  "mouseup",
  ({ clientX, clientY, target }) => {
    const { x, y, button } = pressed ?? { x: 0, y: 0 };
    pressed = undefined;
    // An answer may have moved the button away from under the mouse: it was pressed all the same.
    const moved = button?.isConnected && !button.contains(target as Node) && Math.hypot(clientX - x, clientY - y) <= still;
    setTimeout(() => {
      if (moved) button.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, detail: 1 })); // not a key's press
      for (const step of queued.splice(0)) step();
    });
  },
  true,
);

/** Runs a step once the mouse or finger is up: a message that appears earlier would move the button away from under the click. */
export const afterPress = (step: () => void): void => {
  pressed ? queued.push(step) : step();
};
