import { Picture } from "@/framework/elements/api/display/picture";
import styles from "./promotion.module.css";

interface Props {
  /** Its file in the dashboards' folder of images. */
  img: string;
  title: string;
  text?: string;
}

/** A wide picture with what the bank promises written on it. */
export const Promotion = ({ img, title, text }: Props) => (
  <span className={styles.promotion}>
    <Picture path={`dashboard/${img}`} />
    <span>
      <strong>{title}</strong>
      {text}
    </span>
  </span>
);
