import type { ReactNode } from "react";
import styles from "../forms/form-page.module.css";

/** Fields of a section that stand side by side where there is room, such as the first and the last day of a period. */
export const FieldRow = ({ children }: { children: ReactNode }) => <div className={styles.together}>{children}</div>;
