import { type ComponentProps, createContext, useLayoutEffect, useRef } from "react";
import { leadBack } from "./lead";

interface Props extends ComponentProps<"div"> {
  /** True while the entries are checked or sent. */
  isSent: boolean;
}

/** True while the surrounding fields are checked or sent. */
export const BeingSent = createContext(false);

/** Fields that can't be edited while they are sent. If one of them is refused, it gets the focus afterwards. */
export function ClosedWhileSent({ isSent, inert, ...props }: Props) {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!isSent) leadBack(place.current!);
  }, [isSent]);
  return (
    <BeingSent value={isSent}>
      <div ref={place} inert={inert || isSent} data-sent={isSent || undefined} {...props} />
    </BeingSent>
  );
}
