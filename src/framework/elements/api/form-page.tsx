import { type ReactNode, type SubmitEvent, useRef, useState } from "react";
import { FailedCall } from "@/framework/base-models/request";
import { FormButtons, type FormButtonsProps } from "./form-buttons";
import styles from "./form-page.module.css";
import { ValidationGroup } from "./validation-group";
import { ValidationTracker } from "./validation-tracker";

interface Props extends Omit<FormButtonsProps, "busy"> {
  heading?: string;
  /** Runs when every field is right. Until its promise settles, nothing can be sent again. */
  onSubmit: () => unknown;
  tracker?: ValidationTracker;
  children: ReactNode;
}

/** A form with its buttons. */
export function FormPage({ heading, onSubmit, tracker, children, ...buttons }: Props) {
  const [own] = useState(() => new ValidationTracker());
  const fields = tracker ?? own;
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const send = async (event: SubmitEvent) => {
    event.preventDefault();
    event.stopPropagation(); // a form in a dialog isn't the one below it
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      if (await fields.check()) await onSubmit();
    } catch (error) {
      if (!(error instanceof FailedCall)) throw error; // the user has read the server's message already
    } finally {
      running.current = false;
      setBusy(false);
    }
  };

  return (
    <form className={styles.page} onSubmit={send} noValidate>
      {heading && <h2>{heading}</h2>}
      <ValidationGroup tracker={fields}>{children}</ValidationGroup>
      <FormButtons {...buttons} busy={busy} />
    </form>
  );
}
