import { useLayoutEffect, useState } from "react";

/** Returns the focus to where it was before, as soon as the calling component is removed. */
export function useFocusReturn(): void {
  const [opener] = useState(() => document.activeElement as HTMLElement | null);
  useLayoutEffect(() => {
    let before = opener;
    // A button that was busy until this component opened gets the focus back only now. If the component replaces a window, the opener was
    // in that window and is gone: the focus has then returned to what opened the window.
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
