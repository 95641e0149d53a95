import { useEffect } from "react";
import type { DashboardModel } from "./dashboard";

let entered = false;

/** Whether anything was entered since the user was at a home, or has finished what he did. */
export const hasFilledIn = (): boolean => entered;

/** Notes it, for whatever shows itself only later, as the menu does on a phone. */
export function useEntriesNoted({ isDashboard, isConfirmScreenVisited }: DashboardModel): void {
  const begun = !isDashboard && !isConfirmScreenVisited;
  useEffect(() => {
    entered = false;
    if (!begun) return;
    const note = ({ type, target }: Event) => {
      if (target instanceof Element && target.closest(type === "input" ? "main" : "[role=option]")) entered = true;
    };
    const kinds = ["input", "click"] as const; // an option is only clicked on, and stands beside the page
    for (const kind of kinds) addEventListener(kind, note, true);
    return () => {
      for (const kind of kinds) removeEventListener(kind, note, true);
    };
  }, [begun]);
}
