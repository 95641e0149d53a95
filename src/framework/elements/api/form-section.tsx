import { type ReactNode, useId } from "react";
import styles from "./form-page.module.css";

interface Props {
  heading?: string;
  /** What the user should know before filling in. */
  help?: ReactNode;
  children: ReactNode;
}

/** Fields that belong together, in two columns where there is room. */
export function FormSection({ heading, help, children }: Props) {
  const id = useId();
  return (
    <section className={styles.section} aria-labelledby={heading && id}>
      {heading && <h3 id={id}>{heading}</h3>}
      {help && <p>{help}</p>}
      <div className={styles.fields}>{children}</div>
    </section>
  );
}
