import { useLayoutEffect, useState } from "react";

/** When what calls it goes, the focus returns to where it was before. */
export function useFocusReturn(): void {
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => {
    let before = opener;
    // A button that opens it at the end of its call was busy until now, and only gets the focus back. That of a window that makes room for this
    // one is gone, and what opened that has the focus.
    const note = () => {
      if (before === document.body || !before?.isConnected) before = document.activeElement as HTMLElement;
    };
    note();
    document.addEventListener("focusin", note);
    return () => {
      document.removeEventListener("focusin", note);
      before?.focus({ preventScroll: true });
    };
  }, [opener]);
}
