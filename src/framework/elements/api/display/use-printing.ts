import { useEffect, useState } from "react";
import { flushSync } from "react-dom";

/** Returns true while the page is being printed. Nothing can be opened on paper, so a printout has to contain everything. */
export function usePrinting(): boolean {
  const [isPrinting, setPrinting] = useState(false);
  useEffect(() => {
    const follow = ({ type }: Event) => flushSync(() => setPrinting(type === "beforeprint"));
    const events = ["beforeprint", "afterprint"];
    for (const event of events) addEventListener(event, follow);
    return () => {
      for (const event of events) removeEventListener(event, follow);
    };
  }, []);
  return isPrinting;
}
