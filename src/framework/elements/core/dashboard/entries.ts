import { useEffect } from "react";
import type { Holder } from "@/framework/component";
import { needSession } from "@/framework/view-model/needed-session";
import type { DashboardModel } from "./dashboard";
import { entriesBehind } from "./history";

let entered = false;

/** Whether anything was entered since the user was at a home, or has finished what he did. */
export const hasFilledIn = (): boolean => entered;

/** The screens on which something was entered since then that would be lost, by what they hold. */
let unsent = new WeakSet<Holder>();

/** Whether anything of that is still on a screen to which Back leads, or on the present one. */
export const hasUnsent = (): boolean => entriesBehind().some(({ holder }) => unsent.has(holder));

/** Notes what is entered on the page, for whatever shows itself only later, as the menu does on a phone. */
export function useEntriesNoted({ isDashboard, isConfirmScreenVisited, userData, entry }: DashboardModel): void {
  const isUnderWay = !isDashboard && !isConfirmScreenVisited;
  const isSignedIn = !!userData.userProfile;
  useEffect(() => {
    if (!isUnderWay) {
      entered = false;
      unsent = new WeakSet();
      return;
    }
    let isNeeded = isSignedIn && hasUnsent();
    let letGo = isNeeded ? needSession() : () => {};
    const note = ({ type, target }: Event) => {
      if (!(target instanceof Element && target.closest("main"))) return;
      if (type === "input" && target.matches("[role=combobox]")) return; // it only looks for a choice
      entered = true;
      if (!isSignedIn || !entry || !target.closest("form:not([data-loses-nothing])")) return;
      unsent.add(entry.holder);
      if (!isNeeded) letGo = needSession();
      isNeeded = true;
    };
    const kinds = ["input", "entry"]; // of a control, and of a field
    for (const kind of kinds) addEventListener(kind, note, true);
    return () => {
      letGo();
      for (const kind of kinds) removeEventListener(kind, note, true);
    };
  }, [isUnderWay, isSignedIn, entry]);
}
