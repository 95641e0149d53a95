import { Button } from "@mantine/core";
import { nls } from "@/resources/nls/dashboard";
import styles from "./signed-in.module.css";
import { useScrolled } from "./use-scrolled";

/** Leads up again on a long page, once its start is out of sight. */
export const BackToTop = () =>
  useScrolled(window.innerHeight) && (
    <Button variant="default" size="compact-md" className={styles.toTop} onClick={() => window.scrollTo(0, 0)}>
      {nls.backTop}
    </Button>
  );
