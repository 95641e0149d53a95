/*
 * Shows three fixed pictures in a carousel; nothing is fetched, so the view model is empty.
 */
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { Picture } from "@/framework/elements/api/display/picture";
import { screen } from "@/framework/screen";
import styles from "./advertisements.module.css";
import { nls } from "./texts";

/**
 * The order here is the order in the carousel. Each path is also the React key, so no picture may
 * be listed twice. The alternative texts give screen readers the words on the pictures.
 */
const ads = [
  { imageSrc: "dashboard/promo1.jpg", alt: nls.promo1 },
  { imageSrc: "dashboard/promo2.jpg", alt: nls.promo2 },
  { imageSrc: "dashboard/promo3.jpg", alt: nls.promo3 },
];

/** The bank's advertisements, which are the same for all users. */
export default screen(
  () => ({}),
  () => (
    <div className={styles.strip}>
      <CardCarousel label={nls.label}>
        {ads.map(({ imageSrc, alt }) => (
          <Picture key={imageSrc} path={imageSrc} alt={alt} />
        ))}
      </CardCarousel>
    </div>
  ),
);
