import { useEffect } from "react";
import { needSession } from "@/framework/view-model/needed-session";
import type { DashboardModel } from "./dashboard";

let entered = false;

/** Whether anything was entered since the user was at a home, or has finished what he did. */
export const hasFilledIn = (): boolean => entered;

/** Notes it, for whatever shows itself only later, as the menu does on a phone. */
export function useEntriesNoted({ isDashboard, isConfirmScreenVisited, userData }: DashboardModel): void {
  const begun = !isDashboard && !isConfirmScreenVisited;
  const isSignedIn = !!userData.userProfile;
  useEffect(() => {
    entered = false;
    if (!begun) return;
    let letGo = () => {};
    let isNeeded = false;
    const note = ({ type, target }: Event) => {
      if (isNeeded || !(target instanceof Element && target.closest(type === "input" ? "main" : "[role=option]"))) return;
      entered = true;
      const field = type === "input" ? target : document.activeElement; // a list leaves the focus with its field
      isNeeded = isSignedIn && !!field?.closest("form:not([role=search])"); // what is only looked for isn't lost
      if (isNeeded) letGo = needSession();
    };
    const kinds = ["input", "click"] as const; // an option is only clicked on, and stands beside the page
    for (const kind of kinds) addEventListener(kind, note, true);
    return () => {
      letGo();
      for (const kind of kinds) removeEventListener(kind, note, true);
    };
  }, [begun, isSignedIn]);
}
