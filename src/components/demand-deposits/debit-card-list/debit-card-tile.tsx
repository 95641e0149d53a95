import { format, formatDate, inLine } from "@/base-models/formatters";
import type { DebitCard } from "@/records/debit-cards";
import { statusName } from "../debit-cards";
import styles from "./debit-card-tile.module.css";
import { nls } from "./texts";

const { header: labels } = nls;

/** A card as it looks in the hand. */
export function DebitCardTile({ card, onClick }: { card: DebitCard; onClick: () => void }) {
  const { cardNo, expiryDate, cardHolderName, cardStatus, cardNickname } = card;
  const about = { cardNo: cardNo.displayValue };
  return (
    <button
      type="button"
      className={styles.tile}
      title={format(labels.cardTitle, about)}
      aria-label={format(labels.cardAlt, about)}
      onClick={onClick}
    >
      <span>{inLine([cardNickname, statusName(cardStatus)], " · ")}</span>
      <span className={styles.number}>{cardNo.displayValue}</span>
      <span>{formatDate(expiryDate, "monthYearFormat")}</span>
      <span>{cardHolderName?.toUpperCase()}</span>
      <span className={styles.link}>{labels.manageCard}</span>
    </button>
  );
}
