import type { ReactNode } from "react";
import { PageSection } from "../display/page-section";
import styles from "./form-page.module.css";

interface Props {
  heading?: string;
  /** A note above the fields that the user should read first. */
  help?: ReactNode;
  children: ReactNode;
}

/** Fields that belong together, in two columns where there is room. */
export const FormSection = ({ heading, help, children }: Props) => (
  <PageSection heading={heading}>
    {help && <p className={styles.help}>{help}</p>}
    <div className={styles.fields}>{children}</div>
  </PageSection>
);
