let pressed: Element | null = null;

/** The second press of a double one is meant for the same button: what an answer has put in its place meanwhile isn't pressed unseen. */
window.addEventListener(
  "click",
  (event) => {
    const button = (event.target as Element).closest?.("button, a") ?? null;
    if (event.detail < 2) pressed = button;
    else if (pressed && button && button !== pressed) {
      event.preventDefault();
      event.stopPropagation();
    }
  },
  true,
);
