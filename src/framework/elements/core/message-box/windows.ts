import { observable } from "mobx";
import { useLayoutEffect, useRef, useState } from "react";
import { messages } from "@/base-models/messages";
import { cover } from "@/framework/elements/core/dashboard/covers";
import { leaveNoRoom } from "./keep-clear";

/** A window over the page, with the last message before those that belong to it. */
export interface WindowPlace {
  since: number;
}

/** The one in front is the last. */
export const openWindows = observable.array<WindowPlace>([], { deep: false });

export const isInFront = (place: WindowPlace): boolean => openWindows.at(-1) === place;

/** Takes a place among the open windows, until Back or the user closes it. With `explained`, what was said before is about it, too. */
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
