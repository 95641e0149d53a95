let pressed = false;
const waiting: (() => void)[] = [];

window.addEventListener(
  "mousedown",
  () => {
    pressed = true;
  },
  true,
);
window.addEventListener(
  "mouseup",
  () => {
    pressed = false;
    setTimeout(() => {
      for (const step of waiting.splice(0)) step();
    });
  },
  true,
);

/** Runs a step once the mouse or finger is up: a message that appears earlier would move the button away from under the click. */
export const afterPress = (step: () => void): void => {
  pressed ? waiting.push(step) : step();
};
