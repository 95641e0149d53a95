import { Picture } from "@/framework/elements/api/display/picture";
import { type ComponentParams, screen } from "@/framework/screen";
import { image } from "./banners.json";
import styles from "./supply-chain-finance-banner.module.css";

/** The pictures that the dashboard's designer has chosen. */
export default screen(
  ({ params: { type } }: ComponentParams<{ type?: string }>) => ({ banners: image.filter(({ title }) => title === type) }),
  ({ banners }) => (
    <div className={styles["promotional-offer"]}>
      {banners.map(({ img, alt }) => (
        <Picture key={img} path={`dashboard/${img}`} alt={alt} />
      ))}
    </div>
  ),
);
