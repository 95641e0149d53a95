import { buttonsMoved } from "../../api/calls/read-first";

/**
 * Has a page or a window scroll what it leads to below its messages, however many they are. What has the focus as they come isn't hidden by them
 * either.
 */
export function keepClear(box: HTMLElement | null) {
  if (!box) return;
  const scroller = box.closest<HTMLElement>("[role=dialog]") ?? document.documentElement;
  const resized = new ResizeObserver(() => {
    buttonsMoved(); // it moves what stands below it
    const room = Number.parseFloat(getComputedStyle(box).top) + box.offsetHeight;
    scroller.style.scrollPaddingBlockStart = box.childElementCount ? `calc(${room}px + 0.5rem)` : "";
    const content = box.nextElementSibling;
    const { activeElement: focused } = document;
    if (focused === content || !content?.contains(focused)) return;
    const { top, bottom } = box.getBoundingClientRect();
    const hidden = focused!.getBoundingClientRect();
    if (hidden.top < bottom && hidden.bottom > top) focused!.scrollIntoView({ block: "nearest" });
  });
  resized.observe(box);
  return () => {
    resized.disconnect();
    scroller.style.scrollPaddingBlockStart = "";
  };
}
