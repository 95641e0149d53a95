import { useLayoutEffect, useRef, useState } from "react";
import { closeNotificationMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { readAgain } from "@/base-models/service-base";
import "./double-press";

/** Runs what a button starts once at a time, and says whether it is still on its way. */
export function useCall<Args extends unknown[]>(call: (...args: Args) => unknown): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const failed = useRef(false);
  const before = useRef<Element | null>(null);
  // The button that was pressed loses the focus while it is busy.
  useLayoutEffect(() => {
    if (!busy && document.activeElement === document.body) (before.current as HTMLElement | null)?.focus({ preventScroll: true });
  }, [busy]);
  const run = async (...args: Args) => {
    if (running.current) return;
    running.current = true;
    before.current = document.activeElement;
    closeNotificationMessages("error"); // another try has nothing to do with what went wrong at the last
    if (failed.current) readAgain(); // a refusal that is still shared wouldn't be told once more
    failed.current = false;
    setBusy(true);
    try {
      await call(...args);
    } catch (error) {
      failed.current = true;
      if (!(error instanceof FailedCall)) throw error; // the user has read the server's message already
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  return [run, busy];
}
