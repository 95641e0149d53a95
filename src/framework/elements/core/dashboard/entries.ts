import { useEffect } from "react";
import { hasSession } from "@/base-models/service-base";
import type { ViewState } from "@/framework/component";
import { needSession } from "@/framework/session/session-in-use";
import type { DashboardModel } from "./dashboard";
import { entriesBehind } from "./history";

let entered = false;

/** True if the user has entered anything since they were last at a home or finished a transaction. */
export const hasFilledIn = (): boolean => entered;

/** The states of the screens on which something was entered in that time and would be lost. */
let unsent = new WeakSet<ViewState>();

/** True if the present screen, or one to which Back leads, has such entries. */
export const hasUnsent = (): boolean => entriesBehind().some(({ holder }) => unsent.has(holder));

/** The events of entries: controls send `input`, and fields send `entry`. */
const kinds = ["input", "entry"];

function onEntry(element: Window | HTMLElement, note: (field: Element) => void): () => void {
  const listen = ({ type, target }: Event) => {
    if (!(target instanceof Element)) return;
    const onlyLooks = target.matches("[role=combobox], [type=search]"); // it only searches for an option or a row
    if (type === "entry" || !onlyLooks) note(target);
  };
  for (const kind of kinds) element.addEventListener(kind, listen, true);
  return () => {
    for (const kind of kinds) element.removeEventListener(kind, listen, true);
  };
}

const isLostWithForm = (field: Element): boolean => !!field.closest("form:not([data-loses-nothing])");

/** Marks the session as needed once something is entered in a window over the page. Returns a function to call when the window closes. */
export function noteEntriesWithin(content: HTMLElement): () => void {
  let letGo: (() => void) | undefined;
  const stop = onEntry(content, (field) => {
    if (hasSession() && isLostWithForm(field)) letGo ??= needSession();
  });
  return () => {
    stop();
    letGo?.();
  };
}

/** Notes what is entered on the page, also for elements that are loaded later, such as the menu on a phone. */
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
    const stop = onEntry(window, (field) => {
      if (!field.closest("main")) return;
      entered = true;
      if (!isSignedIn || !entry || !isLostWithForm(field)) return;
      unsent.add(entry.holder);
      if (!isNeeded) letGo = needSession();
      isNeeded = true;
    });
    return () => {
      letGo();
      stop();
    };
  }, [isUnderWay, isSignedIn, entry]);
}
