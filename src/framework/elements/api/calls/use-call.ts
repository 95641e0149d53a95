import { createContext, useContext, useLayoutEffect, useRef, useState } from "react";
import { awaitedWay, cancelReadThen } from "@/base-models/calls/read-then";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { noteAction, skipReadCache } from "@/base-models/service-base";
import { leaveNoRoom } from "@/framework/elements/core/message-box/keep-clear";
import { isCodeLost } from "@/framework/release";
import { nls } from "@/resources/nls/dashboard";
import { nls as service } from "@/resources/nls/service-base";

/** Reports to a form that one of its buttons is busy. Returns a function to call afterwards: `const end = begin()`. */
export const Beginning = createContext<(() => () => void) | null>(null);

/**
 * Runs what a button starts, and returns whether it's still running. Until it has ended, another press does nothing. The exception is
 * `readThen`: if it's still reading, the next press replaces it, as several rows may share one call.
 */
export function useCall<Args extends unknown[]>(call: (...args: Args) => unknown): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const begin = useContext(Beginning);
  const running = useRef<{ way?: object | null } | null>(null);
  const [busy, setBusy] = useState(false);
  const failed = useRef(false);
  const before = useRef<Element | null>(null);
  // A busy button loses the focus. This returns it afterwards.
  useLayoutEffect(() => {
    if (!busy && document.activeElement === document.body) (before.current as HTMLElement | null)?.focus({ preventScroll: true });
  }, [busy]);
  // Removes the space of closed messages if the button disappears after it was pressed. If it stays, as with a download, so does the space:
  // the user may be about to press something else.
  const hasRun = useRef(false);
  useLayoutEffect(
    () => () => {
      if (hasRun.current) requestAnimationFrame(leaveNoRoom); // a message about the action has appeared by then, and keeps its space
    },
    [],
  );
  const run = async (...args: Args) => {
    if (running.current && !(running.current.way && running.current.way === awaitedWay())) return;
    if (running.current) cancelReadThen();
    const own: typeof running.current = {};
    running.current = own;
    hasRun.current = true;
    before.current = document.activeElement;
    closeNotificationMessages("error"); // earlier errors have nothing to do with this try
    if (failed.current) skipReadCache(); // a refusal from the cache wouldn't be shown again
    failed.current = false;
    setBusy(true);
    const end = begin?.();
    try {
      const earlier = awaitedWay();
      const answer = call(...args);
      noteAction(answer);
      if (awaitedWay() !== earlier) own.way = awaitedWay();
      await answer;
    } catch (error) {
      failed.current = true;
      if (isCodeLost(error)) showMessages(null, [nls.notLoaded]);
      else if (!(error instanceof FailedCall)) {
        if (error instanceof TypeError) showMessages(null, [service.unreadable]); // the response lacks required data
        throw error;
      } // otherwise, the user has already read the server's message
    } finally {
      end?.();
      if (running.current === own) {
        running.current = null;
        setBusy(false);
      }
    }
  };
  return [run, busy];
}
