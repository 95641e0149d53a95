import styles from "./card-face.module.css";

interface Props {
  /** The code of the card's design. `title` is the design's name. */
  design: string;
  title: string;
  /** The holder's name. */
  name?: string;
  /** The card's network, such as "Visa". */
  brand?: string;
}

/** A preview of the card. */
export const CardFace = ({ design, title, name, brand }: Props) => (
  <span className={styles.card} data-design={design} aria-hidden>
    <span>{title}</span>
    <strong>{name}</strong>
    <span>{brand}</span>
  </span>
);
