import { IconTriangleFilled, IconTriangleInvertedFilled } from "@tabler/icons-react";
import type { ReactNode } from "react";
import styles from "./trend.module.css";

/** A change, with an arrow up or down. Callers decide whether an unchanged value has one. */
export const Trend = ({ up, children }: { up: boolean; children?: ReactNode }) => (
  <span className={styles.trend} data-up={up}>
    {up ? <IconTriangleFilled aria-hidden /> : <IconTriangleInvertedFilled aria-hidden />}
    {children}
  </span>
);
