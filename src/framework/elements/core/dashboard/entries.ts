import { useEffect } from "react";
import { hasSession } from "@/base-models/service-base";
import type { ViewState } from "@/framework/component";
import { needSession } from "@/framework/session/session-in-use";
import type { DashboardModel } from "./dashboard";
import { entriesBehind } from "./history";

let entered = false;

/** Whether anything was entered since the user was at a home, or has finished what he did. */
export const hasFilledIn = (): boolean => entered;

/** The screens on which something was entered since then that would be lost, by what they hold. */
let unsent = new WeakSet<ViewState>();

/** Whether anything of that is still on a screen to which Back leads, or on the present one. */
export const hasUnsent = (): boolean => entriesBehind().some(({ holder }) => unsent.has(holder));

/** Of a control, and of a field. */
const kinds = ["input", "entry"];

function onEntry(element: Window | HTMLElement, note: (field: Element) => void): () => void {
  const listen = ({ type, target }: Event) => {
    if (!(target instanceof Element)) return;
    const onlyLooks = target.matches("[role=combobox], [type=search]"); // for a choice, or a row
    if (type === "entry" || !onlyLooks) note(target);
  };
  for (const kind of kinds) element.addEventListener(kind, listen, true);
  return () => {
    for (const kind of kinds) element.removeEventListener(kind, listen, true);
  };
}

const isLostWithForm = (field: Element): boolean => !!field.closest("form:not([data-loses-nothing])");

/** Needs the session for what is entered in a window over the page, as long as that is open. */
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
