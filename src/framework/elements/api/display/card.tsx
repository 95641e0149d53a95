import type { ReactNode } from "react";
import styles from "./card.module.css";

export interface CardProps {
  title: string;
  description?: string;
  /** The number of items to which the card leads. */
  count?: number;
  icon?: ReactNode;
  /** A figure, such as a balance. */
  value?: ReactNode;
  /** The text of the link, such as "View all". It's shown only if the card leads somewhere. */
  linkText?: ReactNode;
  onClick?: () => void;
  /** An address for a card that doesn't open a screen, such as a telephone number. */
  href?: string;
}

/** A card that can lead to a screen, or to a group of screens. */
export function Card({ title, description, count, icon, value, linkText, onClick, href }: CardProps) {
  const content = (
    <>
      {icon && <span className={styles.icon}>{icon}</span>}
      <strong>{title}</strong>
      {count !== undefined && <span className={styles.count}>{count}</span>}
      {description && <span className={styles.description}>{description}</span>}
      {value && <span className={styles.value}>{value}</span>}
      {linkText && (onClick || href) && <span className={styles.link}>{linkText}</span>}
    </>
  );
  if (href)
    return (
      <a className={styles.card} href={href}>
        {content}
      </a>
    );
  return onClick ? (
    <button type="button" className={styles.card} onClick={onClick}>
      {content}
    </button>
  ) : (
    <div className={styles.card}>{content}</div>
  );
}

/** Cards side by side. */
export const CardGrid = ({ heading, caption, children }: { heading?: string; caption?: string; children: ReactNode }) => (
  <section className={styles.cards}>
    {heading && <h2 className={styles.heading}>{heading}</h2>}
    {caption && <p>{caption}</p>}
    <div className={styles.grid}>{children}</div>
  </section>
);
