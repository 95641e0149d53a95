import { Picture } from "@/framework/elements/api/display/picture";
import styles from "./promotion.module.css";

interface Props {
  /** The picture's file name in the dashboards' image folder. */
  img: string;
  title: string;
  text?: string;
}

/** A wide picture with one of the bank's offers written on it. */
export const Promotion = ({ img, title, text }: Props) => (
  <span className={styles.promotion}>
    <Picture path={`dashboard/${img}`} />
    <span>
      <strong>{title}</strong>
      {text}
    </span>
  </span>
);
