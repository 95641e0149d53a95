import { useEffect, useRef } from "react";
import { cover, leadForward } from "../../core/dashboard/covers";
import { openWindows } from "../../core/message-box/windows";

/** While this is rendered, the browser's Back calls `onBack` instead of leaving the screen, e.g. to return to the previous step. */
export function BackHandler({ onBack }: { onBack: () => void }) {
  const back = useRef(onBack);
  back.current = onBack;
  useEffect(() => cover(() => back.current()), []);
  return null;
}

/**
 * Lets the browser's Forward call `onForward`, e.g. to open the next step again after Back. Does nothing while a window is open over the
 * page.
 */
export function WayForward({ onForward }: { onForward: () => void }) {
  const forward = useRef(onForward);
  forward.current = onForward;
  useEffect(() => leadForward(() => openWindows.length || forward.current()), []);
  return null;
}
