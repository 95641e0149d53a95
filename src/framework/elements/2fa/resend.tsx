import { observer } from "mobx-react-lite";
import { useEffect, useReducer, useRef, useState } from "react";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { toCode } from "@/framework/elements/api/fields/one-time-code";
import { nls } from "@/resources/nls/otp-screen";
import styles from "./2fa.module.css";

/** How long the user has to wait before requesting another code, in seconds. */
const patience = 60;

interface Props {
  delivery: { sentAt: number; resend(): unknown };
  /** Requests a phone call that reads out the code. If it's missing, there is no button for this. */
  onCall?: () => unknown;
}

/** Buttons for requesting another code. Until the user may do so, it shows the seconds left. */
export const Resend = observer(({ delivery, onCall }: Props) => {
  const { sentAt, resend } = delivery;
  const [read, setRead] = useState(sentAt);
  const place = useRef<HTMLDivElement>(null);
  const [, tick] = useReducer((count: number) => count + 1, 0);
  // The seconds are calculated from the clock, as timers stop while the phone shows the message with the code.
  const left = Math.ceil(patience - (Date.now() - sentAt) / 1000);
  useEffect(() => {
    const timer = left > 0 && setTimeout(tick, 1000);
    return () => clearTimeout(timer || undefined);
  });
  /** Closes the dialog and moves the focus to the field for the code, as the button that requested it is gone. */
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
