import { useEffect, useRef } from "react";
import { cover } from "../../core/dashboard/covers";

/** As long as this is shown, the browser's Back stays within the screen, and leads to the stage before. */
export function WayBack({ onBack }: { onBack: () => void }) {
  const back = useRef(onBack);
  back.current = onBack;
  useEffect(() => cover(() => back.current()), []);
  return null;
}
