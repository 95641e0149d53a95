import { useEffect, useRef } from "react";
import { cover, leadForward } from "../../core/dashboard/covers";
import { openWindows } from "../../core/message-box/windows";

/** As long as this is shown, the browser's Back stays within the screen, and leads to the stage before. */
export function BackHandler({ onBack }: { onBack: () => void }) {
  const back = useRef(onBack);
  back.current = onBack;
  useEffect(() => cover(() => back.current()), []);
  return null;
}

/** Leads on to the stage after by the browser's Forward, once Back has left that. Over an open window nothing happens. */
export function WayForward({ onForward }: { onForward: () => void }) {
  const forward = useRef(onForward);
  forward.current = onForward;
  useEffect(() => leadForward(() => openWindows.length || forward.current()), []);
  return null;
}
