import { observable } from "mobx";
import { useLayoutEffect, useState } from "react";
import { messages } from "@/framework/base-models/messages";

/** A window over the page, with the last message before those that belong to it. */
export interface Place {
  since: number;
}

/** The one in front is the last. */
export const windows = observable.array<Place>([], { deep: false });

export const isInFront = (place: Place): boolean => windows.at(-1) === place;

/** Takes a place among the open windows. With `explained`, what was said before is about it, too. */
export function useWindow(explained = false): Place {
  const [place] = useState(() => ({ since: explained ? 0 : (messages.at(-1)?.id ?? 0) }));
  useLayoutEffect(() => {
    windows.push(place);
    return () => void windows.remove(place);
  }, [place]);
  return place;
}
