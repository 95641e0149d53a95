import { buttonsMoved } from "../../api/calls/click-guard";

const boxes = new Set<() => void>();

/** Removes the space that closed messages have left. Called when the user continues, or when a window covers the page. */
export function leaveNoRoom(): void {
  for (const leave of boxes) leave();
}

/**
 * Keeps the messages of a page or window from covering its content. Whatever is scrolled into view ends up below them, and a focused
 * element that they would hide is moved. When a message closes, its space stays for the next one until the user continues, so that nothing
 * moves under their finger. Returns a function that ends this.
 */
export function keepClear(box: HTMLElement): () => void {
  const scroller = box.closest<HTMLElement>("[role=dialog]") ?? document.documentElement;
  let kept = 0;
  const keep = (isLeft = false) => {
    box.style.marginBlockEnd = "";
    const height = box.getBoundingClientRect().height;
    const wanted = height + Number.parseFloat(getComputedStyle(box).marginBlockEnd);
    if (isLeft ? wanted < kept : wanted > kept) {
      kept = wanted;
      buttonsMoved(); // the content below has moved
    }
    box.style.marginBlockEnd = `${kept - height}px`;
    const room = Number.parseFloat(getComputedStyle(box).top) + box.offsetHeight;
    scroller.style.scrollPaddingBlockStart = box.childElementCount ? `calc(${room}px + 0.5rem)` : "";
    const content = box.nextElementSibling;
    const { activeElement: focused } = document;
    if (focused === content || !content?.contains(focused)) return;
    const { top, bottom } = box.getBoundingClientRect();
    const hidden = focused!.getBoundingClientRect();
    if (hidden.top < bottom && hidden.bottom > top) focused!.scrollIntoView({ block: "nearest" });
  };
  const leave = () => keep(true);
  boxes.add(leave);
  const resized = new ResizeObserver(() => keep());
  resized.observe(box);
  return () => {
    boxes.delete(leave);
    resized.disconnect();
    box.style.marginBlockEnd = "";
    scroller.style.scrollPaddingBlockStart = "";
    if (kept) buttonsMoved();
  };
}
