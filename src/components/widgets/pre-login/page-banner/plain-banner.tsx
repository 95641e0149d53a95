import { screen } from "@/framework/screen";
import { Banner } from "./banner";
import styles from "./banner.module.css";

/** The banner of markets whose home page has the login elsewhere. */
export const plainBanner = (assurance: string) =>
  screen(
    () => ({}),
    () => (
      <Banner tall>
        <p className={styles.assurance}>{assurance}</p>
      </Banner>
    ),
  );
