import { useEffect, useState } from "react";
import { flushSync } from "react-dom";

/** Whether the page is being printed: nobody can ask a sheet of paper for more, so all that is there belongs on it. */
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
