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
  /** The button that requests the block. */
  children?: ReactNode;
}

/**
 * Shows that the bank's staff still have to block a card temporarily, if the user has requested it. Otherwise shows `children`. If the
 * layer blocks cards at once, there are no such requests.
 */
export const BlockInHand = ({ card, place, children }: Props) =>
  place ? (
    children
  ) : (
    <PendingServiceRequest types={["BLOCKED_DEBIT_CARD"]} of={card.cardNo} label={blocks.temporary}>
      {children}
    </PendingServiceRequest>
  );

/** A button that asks the bank's staff to unblock a temporarily blocked card. */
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
