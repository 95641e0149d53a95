import { Button } from "@mantine/core";
import { createContext, useContext, useLayoutEffect } from "react";
import { nls } from "@/resources/nls/table";
import styles from "./failed.module.css";

interface FailedProps {
  onRetry: () => void;
  /** Stands below the field that lacks its options. */
  ofField?: boolean;
  /** In place of the usual words. */
  text?: string;
}

/** Hears of what can't be read, where somebody is to decide on it. */
export const Unread = createContext<(() => void) | null>(null);

export function Failed({ onRetry, ofField, text = nls.failed }: FailedProps) {
  const tell = useContext(Unread);
  useLayoutEffect(() => tell?.(), [tell]);
  return (
    <div className={styles.failed} data-field={ofField} role="alert">
      {text}
      <Button variant="subtle" size="compact-md" onClick={onRetry}>
        {nls.retry}
      </Button>
    </div>
  );
}
