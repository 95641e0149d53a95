import { type RefObject, useLayoutEffect } from "react";
import { answered } from "@/base-models/service-base";

/** How many milliseconds a page waits for one part that is missing before it shows what stands below. */
const patience = 3000;

/** What keeps a place, or will take one. */
const missing = ".mantine-Skeleton-root, [data-coming]";

/**
 * A page comes from top to bottom: until all of it is there, its style sheet hides what stands below a placeholder, since that would move as soon as
 * something of another height is there instead. What is read anew afterwards hides nothing.
 */
export function useArrival(area: RefObject<HTMLElement | null>, page: unknown): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page arrives anew
  useLayoutEffect(() => {
    const element = area.current!;
    let isLeft = false;
    const arrive = async () => {
      let part: Element | null = null;
      let latest = 0;
      do {
        await answered();
        const next = element.querySelector(missing);
        if (next !== part) latest = Date.now() + patience;
        part = next;
      } while (!isLeft && part && Date.now() < latest);
      if (!isLeft) delete element.dataset.arriving;
    };
    element.dataset.arriving = "";
    arrive();
    return () => {
      isLeft = true;
    };
  }, [area, page]);
}
