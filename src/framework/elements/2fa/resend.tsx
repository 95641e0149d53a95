import { observer } from "mobx-react-lite";
import { useEffect, useReducer, useRef, useState } from "react";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { toCode } from "@/framework/elements/api/fields/one-time-code";
import { nls } from "@/resources/nls/otp-screen";
import styles from "./2fa.module.css";

/** How long a code has to arrive before the user may ask for another, in seconds. */
const patience = 60;

interface Props {
  delivery: { sentAt: number; resend(): unknown };
  /** Has the code read out on the phone. */
  onCall?: () => unknown;
}

/** What a user can do whose code doesn't arrive. */
export const Resend = observer(({ delivery, onCall }: Props) => {
  const { sentAt, resend } = delivery;
  const [read, setRead] = useState(sentAt);
  const place = useRef<HTMLDivElement>(null);
  const [, tick] = useReducer((count: number) => count + 1, 0);
  // The clock goes on while the phone shows the message with the code; timers don't.
  const left = Math.ceil(patience - (Date.now() - sentAt) / 1000);
  useEffect(() => {
    const timer = left > 0 && setTimeout(tick, 1000);
    return () => clearTimeout(timer || undefined);
  });
  /** On to the new code: the button that has asked for it is gone. */
  const goOn = () => {
    setRead(sentAt);
    setTimeout(() => toCode(place.current?.closest("form")));
  };
  return (
    <div ref={place} className={styles.resend}>
      {sentAt !== read && (
        <InfoDialog title={nls.modalHeader} close={nls.ok} onClose={goOn}>
          {nls.resent}
        </InfoDialog>
      )}
      {left > 0 ? (
        <span>
          {onCall ? nls.regenerateOtpEnable : nls.regenerateOtpEnable2} {left} {nls.seconds}
        </span>
      ) : (
        <>
          <span>{nls.resendcode_msg}</span>
          <CallButton variant="subtle" size="compact-md" title={nls.resendCodeTitle} onClick={resend}>
            {nls.resendcode}
          </CallButton>
          {onCall && (
            <CallButton variant="subtle" size="compact-md" title={nls.voiceCodeTitle} onClick={onCall}>
              {nls.voicecodenew}
            </CallButton>
          )}
        </>
      )}
    </div>
  );
});
