import { type ComponentParams, screen } from "@/framework/screen";
import type { BrandStyles } from "@/records/brands";
import { bank } from "@/resources/bank";
import { Branded } from "../branded";
import { nls } from "../preview-brand.texts";
import styles from "./preview-brand.module.css";

/** A small picture of a page in a brand's look. */
export default screen(
  ({ params }: ComponentParams<{ styleAsset: BrandStyles }>) => params,
  ({ styleAsset }) => (
    <Branded styles={styleAsset} className={styles.page}>
      <span className={styles.header}>{bank.name}</span>
      <span className={styles.menu}>{nls.menu}</span>
      <span className={styles.content}>
        <span className={styles.title}>{nls.pageTitle}</span>
        <span>{nls.bodyText}</span>
        <span className={styles.button}>{nls.button}</span>
      </span>
    </Branded>
  ),
);
