import { buttonsMoved } from "../../api/calls/click-guard";

const boxes = new Set<() => void>();

/** The user has gone on, or a window covers the page: the room of messages that have closed goes. */
export function leaveNoRoom(): void {
  for (const leave of boxes) leave();
}

/**
 * Has a page or a window scroll what it leads to below its messages, however many they are. What has the focus as they come isn't hidden by them
 * either. Where one has closed, its room stays until the user goes on, for the next one: nothing moves up from under his finger.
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
      buttonsMoved(); // it moves what stands below it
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
