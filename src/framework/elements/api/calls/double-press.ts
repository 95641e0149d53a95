let pressed: Element | null = null;

/** Messages and chosen entries are closed one after the other at the same spot. */
const closes = (button: Element) => button.matches(".mantine-Alert-closeButton, .mantine-Pill-remove");

/** The second press of a double one is meant for the same button: what an answer has put in its place meanwhile isn't pressed unseen. */
window.addEventListener(
  "click",
  (event) => {
    const button = (event.target as Element).closest?.("button, a") ?? null;
    if (event.detail < 2) pressed = button;
    else if (pressed && button && button !== pressed && !(closes(pressed) && closes(button))) {
      event.preventDefault();
      event.stopPropagation();
    }
  },
  true,
);
