import { observer } from "mobx-react-lite";
import { type ReactNode, type SubmitEvent, useState } from "react";
import { useCall } from "../calls/use-call";
import { ValidationGroup } from "../fields/validation-group";
import { ValidationTracker } from "../fields/validation-tracker";
import { FormButtons, type FormButtonsProps } from "./form-buttons";
import styles from "./form-page.module.css";

interface Props extends FormButtonsProps {
  heading?: string;
  /** Runs at each try to send the form, before its fields are checked. */
  prepare?: () => Promise<unknown>;
  /** Runs when every field is right. Until its promise settles, nothing can be sent again. */
  onSubmit: () => unknown;
  tracker?: ValidationTracker;
  /** What was entered is on its way, and stays as it was sent. */
  sealed?: boolean;
  children?: ReactNode;
}

/** A form with its buttons. */
export const FormPage = observer(({ heading, prepare, onSubmit, tracker, sealed, children, busy: waits, ...buttons }: Props) => {
  const [own] = useState(() => new ValidationTracker());
  const fields = tracker ?? own;
  const [send, busy] = useCall(async () => {
    await prepare?.();
    if (await fields.check()) await onSubmit();
  });

  const submit = (event: SubmitEvent) => {
    event.preventDefault();
    event.stopPropagation(); // a form in a window isn't the one below it
    send();
  };

  return (
    <form className={styles.page} onSubmit={submit} noValidate>
      {heading && <h2>{heading}</h2>}
      {children && (
        <div className={styles.body} inert={sealed}>
          <ValidationGroup tracker={fields}>{children}</ValidationGroup>
        </div>
      )}
      <FormButtons {...buttons} {...(fields.closed && { submit: null })} busy={busy || waits} held={fields.held} />
    </form>
  );
});
