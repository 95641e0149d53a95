import { type ComponentProps, useRef } from "react";
import { CallButton } from "../calls/call-button";
import { toCode } from "../fields/one-time-code";

interface Props extends ComponentProps<typeof CallButton> {
  /** Before the button. */
  missing?: string;
  /** What has become of it. */
  said?: string | false;
}

/** Has the bank send another code, and leads on to the field for it. */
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
