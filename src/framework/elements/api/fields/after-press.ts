let pressed: { x: number; y: number; button?: HTMLElement | null } | undefined;
const queued: (() => void)[] = [];

/** How far the mouse may move during a click, in pixels. */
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
    // The page may have changed in the meantime and moved the button away from under the mouse. It counts as clicked all the same.
    const moved = button?.isConnected && !button.contains(target as Node) && Math.hypot(clientX - x, clientY - y) <= still;
    setTimeout(() => {
      // 1 stands for a click, 0 would be a key press
      if (moved) button.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, detail: 1 }));
      for (const step of queued.splice(0)) step();
    });
  },
  true,
);

/**
 * Runs a step once the mouse button or finger is up, or at once if none is down. A message that appears earlier would move the button away
 * from under the click.
 */
export const afterPress = (step: () => void): void => {
  pressed ? queued.push(step) : step();
};
