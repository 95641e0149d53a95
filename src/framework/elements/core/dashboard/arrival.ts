import { type RefObject, useLayoutEffect } from "react";
import { whenAnswered } from "@/base-models/service-base";

/** How many milliseconds a page waits for one part that is missing before it shows what stands below. */
const patience = 2500;

/** After how many milliseconds it looks again whether that part is there, though the bank hasn't answered. */
const glance = 200;

/** What keeps a place, or will take one. */
const missing = "[data-coming]";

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
