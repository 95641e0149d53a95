import { Button } from "@mantine/core";
import { createContext, useContext, useLayoutEffect } from "react";
import { closeNotificationMessages } from "@/base-models/messages";
import { nls as form } from "@/resources/nls/form";
import { nls } from "@/resources/nls/not-read";
import styles from "./failed.module.css";

export interface FailedProps {
  id?: string;
  /** True if the user has tried to send a form that needs the data. */
  isMissed?: boolean;
  onRetry: () => void;
  /** True if it's shown below a field whose options couldn't be read. */
  ofField?: boolean;
  /** True if the bank refused to answer and gave a reason. */
  refused?: boolean;
  /** True if it's late, but may still arrive. */
  isLate?: boolean;
  /** Replaces the usual text. */
  text?: string;
}

/** Returns what is shown in place of options that aren't there: that they are loading, or that they couldn't be read. */
export const unreadText = ({ failed, late }: { failed: boolean; late?: boolean }): string =>
  failed && !late ? nls.failed : form.options.loading;

/** Runs if something can't be read on a page where the user has to decide on it. */
export const Unread = createContext<(() => void) | null>(null);

export function Failed({
  id,
  isMissed,
  onRetry,
  ofField,
  refused,
  isLate,
  text = unreadText({ failed: true, late: isLate }),
}: FailedProps) {
  const tell = useContext(Unread);
  useLayoutEffect(() => tell?.(), [tell]);
  const retry = () => {
    closeNotificationMessages("error"); // as other buttons do, since earlier errors have nothing to do with this try
    onRetry();
  };
  if (refused && tell) return null; // the bank has given the reason, and the page around says what the user can still do
  return (
    <div className={styles.failed} id={id} data-field={ofField} data-missed={isMissed || undefined} role="alert">
      {text}
      <Button variant="subtle" size="compact-md" onClick={retry}>
        {nls.retry}
      </Button>
    </div>
  );
}
