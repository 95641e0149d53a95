import { Button } from "@mantine/core";
import { nls } from "@/resources/nls/dashboard";
import styles from "./signed-in.module.css";
import { useScrolled } from "./use-scrolled";

/** Shows a button that leads back to the top of a long page, once the user has scrolled down by a window's height. */
export const BackToTop = () =>
  useScrolled(window.innerHeight) && (
    <Button variant="default" size="compact-md" className={styles.toTop} onClick={() => window.scrollTo(0, 0)}>
      {nls.backTop}
    </Button>
  );
