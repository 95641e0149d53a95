import { type ComponentProps, useRef } from "react";
import { CallButton } from "../calls/call-button";
import { toCode } from "../fields/one-time-code";

interface Props extends ComponentProps<typeof CallButton> {
  /** Text before the button, for users who haven't received the code. */
  missing?: string;
  /** The result, shown once another code was requested. */
  said?: string | false;
}

/** A button that requests another code, and then moves the focus to the field for it. */
export function AnotherCode({ missing, said, onClick, ...props }: Props) {
  const place = useRef<HTMLDivElement>(null);
  const resend = async () => {
    await onClick();
    toCode(place.current?.closest("form"));
  };
  return (
    <div ref={place}>
      {missing} <CallButton variant="subtle" size="compact-md" {...props} onClick={resend} />
      {said && <p role="status">{said}</p>}
    </div>
  );
}
