import { Button } from "@mantine/core";
import { createContext, useContext, useLayoutEffect } from "react";
import { closeNotificationMessages } from "@/base-models/messages";
import { nls } from "@/resources/nls/not-read";
import styles from "./failed.module.css";

export interface FailedProps {
  id?: string;
  /** A form was to be sent that can't do without it. */
  isMissed?: boolean;
  onRetry: () => void;
  /** Stands below the field that lacks its options. */
  ofField?: boolean;
  /** The bank would answer the same again. */
  refused?: boolean;
  /** In place of the usual words. */
  text?: string;
}

/** Hears of what can't be read, where somebody is to decide on it. */
export const Unread = createContext<(() => void) | null>(null);

export function Failed({ id, isMissed, onRetry, ofField, refused, text = nls.failed }: FailedProps) {
  const tell = useContext(Unread);
  useLayoutEffect(() => tell?.(), [tell]);
  const retry = () => {
    closeNotificationMessages("error"); // as with other buttons: another try has nothing to do with what went wrong at the last
    onRetry();
  };
  if (refused && tell) return null; // the bank has said why, and the page around it what is left to do
  return (
    <div className={styles.failed} id={id} data-field={ofField} data-missed={isMissed || undefined} role="alert">
      {text}
      <Button variant="subtle" size="compact-md" onClick={retry}>
        {nls.retry}
      </Button>
    </div>
  );
}
