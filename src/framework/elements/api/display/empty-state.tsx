import type { ReactNode } from "react";
import styles from "./empty-state.module.css";

interface Props {
  title: string;
  text?: string;
  /** The way to set it up. */
  children?: ReactNode;
}

/** Stands where something is not set up yet. */
export const EmptyState = ({ title, text, children }: Props) => (
  <div className={styles.empty}>
    <strong>{title}</strong>
    {text && <p>{text}</p>}
    {children}
  </div>
);
