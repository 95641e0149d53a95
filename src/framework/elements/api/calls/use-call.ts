import { createContext, useContext, useLayoutEffect, useRef, useState } from "react";
import { awaitedWay, cancelReadThen } from "@/base-models/calls/read-then";
import { closeNotificationMessages, showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { noteAction, skipReadCache } from "@/base-models/service-base";
import { leaveNoRoom } from "@/framework/elements/core/message-box/keep-clear";
import { isCodeLost } from "@/framework/release";
import { nls } from "@/resources/nls/dashboard";
import { nls as service } from "@/resources/nls/service-base";

/** Tells a form that one of its buttons is busy: `const end = begin()`. */
export const Beginning = createContext<(() => () => void) | null>(null);

/**
 * Runs what a button starts once at a time, and says whether it is still on its way. Where that is a way on for which something is being read, the
 * next press takes its place: several rows may share one call.
 */
export function useCall<Args extends unknown[]>(call: (...args: Args) => unknown): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const begin = useContext(Beginning);
  const running = useRef<{ way?: object | null } | null>(null);
  const [busy, setBusy] = useState(false);
  const failed = useRef(false);
  const before = useRef<Element | null>(null);
  // The button that was pressed loses the focus while it is busy.
  useLayoutEffect(() => {
    if (!busy && document.activeElement === document.body) (before.current as HTMLElement | null)?.focus({ preventScroll: true });
  }, [busy]);
  // It has led on, or was left behind. Where it stays, as a download does, so does the page: a finger may be on its way to something else.
  const hasRun = useRef(false);
  useLayoutEffect(
    () => () => {
      if (hasRun.current) requestAnimationFrame(leaveNoRoom); // unless something was said of it, which is there by then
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
    closeNotificationMessages("error"); // another try has nothing to do with what went wrong at the last
    if (failed.current) skipReadCache(); // a refusal that is still shared wouldn't be told once more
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
        if (error instanceof TypeError) showMessages(null, [service.unreadable]); // an answer lacks what can't be done without
        throw error;
      } // else the user has read the server's message already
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
