import { Button } from "@mantine/core";
import { createContext, useContext, useLayoutEffect } from "react";
import { nls } from "@/resources/nls/table";
import styles from "./failed.module.css";

interface FailedProps {
  onRetry: () => void;
  /** Stands below the field that lacks its options. */
  ofField?: boolean;
}

/** Hears of what can't be read, where somebody is to decide on it. */
export const Unread = createContext<(() => void) | null>(null);

export function Failed({ onRetry, ofField }: FailedProps) {
  const tell = useContext(Unread);
  useLayoutEffect(() => tell?.(), [tell]);
  return (
    <div className={styles.failed} data-field={ofField} role="alert">
      {nls.failed}
      <Button variant="subtle" size="compact-md" onClick={onRetry}>
        {nls.retry}
      </Button>
    </div>
  );
}
