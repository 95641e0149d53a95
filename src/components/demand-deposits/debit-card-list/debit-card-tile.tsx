/*
 * Draws a debit card as one large button with its nickname, status, number, expiry date and
 * holder. Pressing it calls the handler from the parent, so the tile itself doesn't navigate.
 */
import { VisuallyHidden } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { type DebitCard, fetchDebitCard } from "@/records/debit-cards";
import { statusName } from "../debit-cards";
import styles from "./debit-card-tile.module.css";
import { nls } from "./texts";

const { header: labels } = nls;

/** A card as it looks in reality. Its colour depends on the type, which is read separately if the list doesn't contain it. */
export const DebitCardTile = observer(({ card, onClick }: { card: DebitCard; onClick: () => void }) => {
  // A card that has its type costs no further request; otherwise the single card is fetched. Until
  // the type is known, data-type is undefined and React leaves the attribute out, while the rest
  // of the tile is shown from the list's data.
  const known = useReading(async () => (card.cardType ? card : unlessFailed(() => fetchDebitCard(card))));
  const { cardNo, expiryDate, cardHolderName, cardStatus, cardNickname } = card;
  const about = { cardNo: cardNo.displayValue };
  return (
    <button
      type="button"
      className={styles.tile}
      data-type={known.value?.cardType?.toLowerCase()}
      title={format(labels.cardTitle, about)}
      onClick={onClick}
    >
      <VisuallyHidden>{format(labels.cardAlt, about)}</VisuallyHidden>
      <span>{joinTexts([cardNickname, statusName(cardStatus)], " · ")}</span>
      <span className={styles.number}>{cardNo.displayValue}</span>
      <span>{formatDate(expiryDate, "monthYearFormat")}</span>
      <span>{cardHolderName?.toUpperCase()}</span>
      <span className={styles.link}>{labels.manageCard}</span>
    </button>
  );
});
