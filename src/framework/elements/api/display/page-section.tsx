import { type ReactNode, useId } from "react";
import styles from "./page-section.module.css";

interface Props {
  heading?: string;
  caption?: string;
  /** Content next to the heading, such as a status or a button. Pass `false` to keep room for it while there is none. */
  aside?: ReactNode;
  children: ReactNode;
}

/** A part of a screen with its heading. */
export function PageSection({ heading, caption, aside, children }: Props) {
  const id = useId();
  return (
    <section className={styles.section} aria-labelledby={heading && id}>
      {(heading || aside) && (
        <div className={styles.head} data-aside={aside !== undefined || undefined}>
          {heading && <h2 id={id}>{heading}</h2>}
          {aside && <div className={styles.aside}>{aside}</div>}
          {caption && <p>{caption}</p>}
        </div>
      )}
      {children}
    </section>
  );
}
