import { Button, Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { nls } from "@/resources/nls/table";
import styles from "./loaded.module.css";
import type { Reading } from "./reading";

type Read<T> = Pick<Reading<T>, "value" | "failed" | "retry">;

interface Props<T> {
  reading: Read<T>;
  /** Shows what was read. */
  children: (value: T) => ReactNode;
  /** Stands in its place until then. */
  placeholder?: ReactNode;
}

/** Shows what a reading brings, or that it failed. */
export const Loaded = observer(<T,>({ reading, children, placeholder = <Skeleton h="6rem" /> }: Props<T>) => {
  if (reading.failed) return <Failed onRetry={reading.retry} />;
  return reading.value === undefined ? placeholder : children(reading.value);
}) as <T>(props: Props<T>) => ReactNode;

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
