import { observer } from "mobx-react-lite";
import { type ReactNode, type SubmitEvent, useCallback, useLayoutEffect, useRef, useState } from "react";
import { nls as generic } from "@/resources/nls/generic";
import { Beginning, useCall } from "../calls/use-call";
import { ClosedWhileSent } from "../fields/closed-while-sent";
import { selectCode } from "../fields/one-time-code";
import { ValidationGroup } from "../fields/validation-group";
import { ValidationTracker } from "../fields/validation-tracker";
import { FormButtons, type FormButtonsProps } from "./form-buttons";
import styles from "./form-page.module.css";

interface Props extends Omit<FormButtonsProps, "busy" | "blocked"> {
  heading?: string;
  /** Runs at each try to send the form, before its fields are checked. */
  prepare?: () => Promise<unknown>;
  /** Runs when every field is right. Until its promise settles, nothing can be sent again. */
  onSubmit: () => unknown;
  tracker?: ValidationTracker;
  /** True to close the fields while their entries are being saved. While one of the form's buttons is busy, this happens automatically. */
  sealed?: boolean;
  /**
   * True if leaving the form loses nothing: it only asks for information, calculates, or opens what was chosen. Not needed if the main
   * button says "Search".
   */
  losesNothing?: boolean;
  children?: ReactNode;
}

/** A form with its buttons. */
export const FormPage = observer(({ heading, prepare, onSubmit, tracker, sealed, losesNothing, children, more, ...buttons }: Props) => {
  const [own] = useState(() => new ValidationTracker());
  const fields = tracker ?? own;
  const [send, busy] = useCall(async () => {
    await prepare?.();
    if (await fields.check()) await onSubmit();
  });
  const form = useRef<HTMLFormElement>(null);
  useLayoutEffect(() => {
    if (!busy) selectCode(form.current);
  }, [busy]);
  const [others, setOthers] = useState(0);
  const beginOther = useCallback(() => {
    setOthers((count) => count + 1);
    return () => setOthers((count) => count - 1);
  }, []);
  const isSent = busy || others > 0;
  const isSearch = buttons.submit === generic.common.search;

  const submit = (event: SubmitEvent) => {
    event.preventDefault();
    event.stopPropagation(); // otherwise a form in a window would also submit the one behind it
    send();
  };

  return (
    // A password manager may submit the form without this handler. With `method="dialog"`, the browser then sends nothing. Otherwise the
    // address would contain the entries.
    <form
      ref={form}
      className={styles.page}
      role={isSearch ? "search" : undefined}
      data-loses-nothing={losesNothing || isSearch || undefined}
      method="dialog"
      onSubmit={submit}
      noValidate
    >
      {heading && <h2>{heading}</h2>}
      {children && (
        <ClosedWhileSent isSent={isSent} inert={sealed} className={styles.body}>
          <ValidationGroup tracker={fields}>{children}</ValidationGroup>
        </ClosedWhileSent>
      )}
      <FormButtons
        {...buttons}
        {...(losesNothing && { sendsNothing: true })}
        {...(fields.closed && { submit: null })}
        busy={busy}
        blocked={fields.blocked || others > 0}
        more={
          more && (
            <div className={styles.more} inert={busy}>
              <Beginning value={beginOther}>{more}</Beginning>
            </div>
          )
        }
      />
    </form>
  );
});
