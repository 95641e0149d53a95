import { Picture } from "@/framework/elements/api/display/picture";
import { type ComponentParams, screen } from "@/framework/screen";
import styles from "./supply-chain-finance-banner.module.css";
import { nls } from "./texts";

const banners = [{ title: "Promotion1", img: "supply-chain.svg", alt: nls.Promotion1 }];

/** The banner that was chosen in the dashboard designer. Its text is part of the picture. */
export default screen(
  ({ params: { type } }: ComponentParams<{ type?: string }>) => ({ type }),
  ({ type }) => (
    <div className={styles.banner}>
      {banners
        .filter(({ title }) => title === type)
        .map(({ img, alt }) => (
          <Picture key={img} path={`dashboard/${img}`} alt={alt} />
        ))}
    </div>
  ),
);
