import { Button } from "@mantine/core";
import { nls } from "@/resources/nls/table";
import styles from "./failed.module.css";

interface FailedProps {
  onRetry: () => void;
  /** Stands below the field that lacks its options. */
  ofField?: boolean;
}

export const Failed = ({ onRetry, ofField }: FailedProps) => (
  <div className={styles.failed} data-field={ofField} role="alert">
    {nls.failed}
    <Button variant="subtle" size="compact-md" onClick={onRetry}>
      {nls.retry}
    </Button>
  </div>
);
