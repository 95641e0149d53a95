import { type ComponentProps, useLayoutEffect, useRef } from "react";
import { leadBack } from "./lead";

interface Props extends ComponentProps<"div"> {
  /** What was entered is being checked or is on its way. */
  isSent: boolean;
}

/** Fields that stay as they are until it is known what becomes of them. Where something is wrong with them, their user is led to it then. */
export function ClosedWhileSent({ isSent, inert, ...props }: Props) {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!isSent) leadBack(place.current!);
  }, [isSent]);
  return <div ref={place} inert={inert || isSent} data-sent={isSent || undefined} {...props} />;
}
