import { type RefObject, useLayoutEffect } from "react";
import { whenAnswered } from "@/base-models/service-base";

/** How long one missing part may keep the content below it hidden, in ms. */
const patience = 2500;

/** How long to wait for the bank before looking again whether that part is there, in ms. */
const glance = 200;

/** Selects placeholders, and marks of parts that are still loading. */
const missing = "[data-coming]";

/**
 * Lets a page appear from top to bottom. While it's loading, its style sheet hides the content below a placeholder, as that would move once
 * the placeholder is replaced. Later reloads of a part hide nothing.
 */
export function useArrival(area: RefObject<HTMLElement | null>, page: unknown): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: starts again for each page
  useLayoutEffect(() => {
    const element = area.current!;
    let isLeft = false;
    const arrive = async () => {
      let part = element.querySelector(missing);
      let latest = Date.now() + patience;
      let before: Element | null;
      do {
        before = part;
        await whenAnswered(before ? glance : undefined);
        part = element.querySelector(missing);
        if (part !== before) latest = Date.now() + patience;
      } while (!isLeft && (part ?? before) && Date.now() < latest);
      if (!isLeft) delete element.dataset.arriving;
    };
    element.dataset.arriving = "";
    arrive();
    return () => {
      isLeft = true;
    };
  }, [area, page]);
}
