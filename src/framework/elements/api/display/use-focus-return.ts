import { useLayoutEffect, useState } from "react";

/** When what calls it goes, the focus returns to where it was before. */
export function useFocusReturn(): void {
  const [before] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => () => before?.focus({ preventScroll: true }), [before]);
}
