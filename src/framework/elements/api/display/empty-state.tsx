import type { ReactNode } from "react";
import styles from "./empty-state.module.css";

interface Props {
  title: string;
  text?: string;
  /** A button or link to set it up. */
  children?: ReactNode;
}

/** Shown instead of a list without entries, or of something that isn't set up yet. */
export const EmptyState = ({ title, text, children }: Props) => (
  <div className={styles.empty}>
    <strong>{title}</strong>
    {text && <p>{text}</p>}
    {children}
  </div>
);
