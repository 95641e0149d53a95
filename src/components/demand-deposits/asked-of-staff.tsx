import type { ReactNode } from "react";
import { joinTexts } from "@/base-models/formatters";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import type { DebitCard, FiledCardRequest } from "@/records/debit-cards";
import { createServiceRequest } from "@/records/service-requests";
import type { ForATime } from "./blocks";
import { cardRequest } from "./card-request";
import { nls as home } from "./debit-card/texts";
import { nls } from "./debit-cards.texts";

const { debitCard: labels } = home;
const { blocks, debitCards } = nls;

interface Props {
  card: DebitCard;
  place?: ForATime;
  /** The way to ask for it. */
  children?: ReactNode;
}

/** Says that the bank's staff are to block a card for a time, as long as they haven't: until then it works. */
export const BlockInHand = ({ card, place, children }: Props) =>
  place ? (
    children
  ) : (
    <PendingServiceRequest types={["BLOCKED_DEBIT_CARD"]} of={card.cardNo} label={blocks.temporary}>
      {children}
    </PendingServiceRequest>
  );

/** Asks the bank's staff to have a card work again that is blocked for a time. */
export const Unblock = ({ card }: { card: DebitCard }) => (
  <PendingServiceRequest types={["ACTIVATE_DEBIT_CARD"]} of={card.cardNo} label={blocks.unblock}>
    <ConfirmAction
      size="xs"
      label={blocks.unblock}
      heading={joinTexts([blocks.unblock, card.cardNo.displayValue], " ")}
      question={labels.unBlockMassege}
      transactionName={labels.transactionName}
      about={[{ label: debitCards.cardNumber, value: card.cardNo }]}
      confirmation={(sent) => filed((sent as FiledCardRequest).serviceId)}
      onClick={() => createServiceRequest(cardRequest("ACTIVATE_DEBIT_CARD", card))}
    />
  </PendingServiceRequest>
);
