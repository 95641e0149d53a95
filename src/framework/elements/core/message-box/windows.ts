import { observable } from "mobx";
import { useLayoutEffect, useRef, useState } from "react";
import { messages } from "@/base-models/messages";
import { cover } from "@/framework/elements/core/dashboard/covers";
import { leaveNoRoom } from "./keep-clear";

/** A window over the page. `since` is the ID of the last message from before the window; later ones belong to it. */
export interface WindowPlace {
  since: number;
}

/** The open windows, the front one last. */
export const openWindows = observable.array<WindowPlace>([], { deep: false });

export const isInFront = (place: WindowPlace): boolean => openWindows.at(-1) === place;

/** Registers an open window, which Back can then close. With `explained`, it also shows the messages from before it was opened. */
export function useWindow(onClose: () => void, explained = false): WindowPlace {
  const [place] = useState(() => ({ since: explained ? 0 : (messages.at(-1)?.id ?? 0) }));
  const close = useRef(onClose);
  close.current = onClose;
  useLayoutEffect(() => {
    openWindows.push(place);
    leaveNoRoom();
    const uncover = cover(() => close.current());
    return () => {
      openWindows.remove(place);
      uncover();
    };
  }, [place]);
  return place;
}
