import type { ReactNode } from "react";
import styles from "./banner.module.css";
import { nls } from "./texts";

/** The headline of the public home. Each word ends with a full stop in another colour. */
export const Banner = ({ tall, children }: { tall?: boolean; children: ReactNode }) => (
  <section className={styles.banner} data-tall={tall}>
    <p className={styles.headline}>
      {nls.banking.split(" ").map((word) => (
        <span key={word}>
          {word}
          <span className={styles.stop}>.</span>
        </span>
      ))}
    </p>
    {children}
  </section>
);
