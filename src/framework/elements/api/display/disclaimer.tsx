import type { ReactNode } from "react";
import { Partial } from "@/framework/plugins/partial";
import styles from "./disclaimer.module.css";

/** Small print: a text, or the partial of a topic below "disclaimer". */
export const Disclaimer = ({ topic, children }: { topic: string; children?: undefined } | { topic?: undefined; children: ReactNode }) => (
  <div className={styles.disclaimer}>{topic ? <Partial name={`disclaimer/${topic}`} /> : children}</div>
);
