/*
 * Shows a title and a text beside an icon chosen by the outcome, as a status that screen readers
 * announce.
 */
import { IconAlertTriangle, IconCheck, IconClock } from "@tabler/icons-react";
import type { ReactNode } from "react";
import styles from "./outcome-banner.module.css";

/**
 * The keys also make up the `Outcome` type. `partly` and `failed` share an icon, so `data-outcome`
 * is what tells them apart.
 */
const icons = { done: IconCheck, pending: IconClock, partly: IconAlertTriangle, failed: IconAlertTriangle };

export type Outcome = keyof typeof icons;

interface Props {
  outcome?: Outcome;
  title: string;
  children: ReactNode;
}

/** Shows the outcome of something. */
export function OutcomeBanner({ outcome = "done", title, children }: Props) {
  const Icon = icons[outcome];
  return (
    <div className={styles.banner} data-outcome={outcome} role="status">
      <Icon aria-hidden />
      <div>
        <strong>{title}</strong>
        <p>{children}</p>
      </div>
    </div>
  );
}
