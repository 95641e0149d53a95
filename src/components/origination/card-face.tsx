import styles from "./card-face.module.css";

interface Props {
  /** The design's code, and its name as it is shown. */
  design: string;
  title: string;
  /** Whose name stands on it. */
  name?: string;
  /** The card's network, such as "Visa". */
  brand?: string;
}

/** What a card will look like. */
export const CardFace = ({ design, title, name, brand }: Props) => (
  <span className={styles.card} data-design={design} aria-hidden>
    <span>{title}</span>
    <strong>{name}</strong>
    <span>{brand}</span>
  </span>
);
