let pressed: Element | null = null;

const buttonAt = ({ target }: Event): Element | null => (target as Element).closest?.("button, a") ?? null;

/** Messages and chosen entries are closed one after the other at the same spot. */
const closes = (button: Element) => button.matches(".mantine-Alert-closeButton, .mantine-Pill-remove");

/** Phones' browsers count every tap as a first press, however quick: what tells a second one is its time and place. */
let touched: PointerEvent | undefined;
let place: DOMRect | undefined;
let isTappedAgain = false;

const isQuick = (one: Event, next: Event, within = 800) => next.timeStamp - one.timeStamp < within;

/** It leads to the next fields, and back again: only what sends something has to be looked at before. */
const goesOn = (button: Element | null) => !!button?.matches("[data-goes-on]");

/** When the page was given what it shows. On a slow phone that may be long after the first tap, and just before an impatient second one. */
const shownAt = new WeakMap<Node, number>();
new MutationObserver((changes) => {
  for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) shownAt.set(node, performance.now());
}).observe(document, { childList: true, subtree: true });
const isShownSince = (time: number, shown: Element | null): boolean =>
  !!shown && (shownAt.get(shown)! > time || isShownSince(time, shown.parentElement));
const isUnseen = (shown: Element | null, time: number) => isShownSince(time - 800, shown);

const isBeside = ({ left, right, top, bottom }: DOMRect, { clientX: x, clientY: y }: MouseEvent) =>
  x < left || x > right || y < top || y > bottom;

/**
 * How far a second tap may be from the first to be meant for the same button. Small ones side by side, such as the virtual keyboard's, are pressed
 * one after the other; but a finger also slips a little over the edge, onto what has come there since.
 */
function reachOf(before: PointerEvent, next: PointerEvent, button: Element | null): number {
  if (!place || !isBeside(place, next)) return 40;
  return isShownSince(before.timeStamp, button) ? 24 : 0;
}

const pixelsBetween = (one: MouseEvent, next: MouseEvent) => Math.hypot(next.clientX - one.clientX, next.clientY - one.clientY);

window.addEventListener(
  "pointerdown",
  (event) => {
    const before = touched;
    touched = event.pointerType === "touch" ? event : undefined;
    const button = buttonAt(event);
    isTappedAgain =
      !!before &&
      !!touched &&
      pixelsBetween(before, touched) < reachOf(before, touched, button) &&
      (goesOn(button) ? isQuick(before, touched, 400) : isQuick(before, touched) || isUnseen(button, event.timeStamp));
    place = button?.getBoundingClientRect();
  },
  true,
);

/** The second press of a double one is meant for the same button: what an answer has put in its place meanwhile isn't pressed unseen. */
window.addEventListener(
  "click",
  (event) => {
    const button = buttonAt(event);
    const isAgain = event.detail > 1 || (event.detail === 1 && isTappedAgain); // a key's press counts none
    if (!isAgain) pressed = button;
    else if (pressed && button && button !== pressed && !(closes(pressed) && closes(button))) {
      event.preventDefault();
      event.stopPropagation();
    }
  },
  true,
);
