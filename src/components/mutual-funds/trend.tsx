import { IconTriangleFilled, IconTriangleInvertedFilled } from "@tabler/icons-react";
import type { ReactNode } from "react";
import styles from "./trend.module.css";

/** A change with the marker of its direction. Whether no change has a marker is up to the place. */
export const Trend = ({ up, children }: { up: boolean; children?: ReactNode }) => (
  <span className={styles.trend} data-up={up}>
    {up ? <IconTriangleFilled aria-hidden /> : <IconTriangleInvertedFilled aria-hidden />}
    {children}
  </span>
);
