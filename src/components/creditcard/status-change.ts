import type { Identifier } from "@/base-models/values";
import type { Row } from "@/framework/elements/api/display/rows";
import { type CreditCardRecord, fetchCreditCard } from "@/records/credit-cards";
import { nls } from "./card-links.texts";

interface StatusChange {
  creditCardId: Identifier;
  statusType: CreditCardRecord["cardStatus"];
}

/** What a card is to be: one transaction stands for activating it and for closing it, so its approver reads which. */
export const statusRow = ({ statusType }: Pick<StatusChange, "statusType">): Row => ({
  label: nls.card.cardStatus,
  value: nls.cardStatus[statusType],
  result: true,
});

/** A change of a card's status that says what the card is now. */
export const atPresent = async <Sent extends StatusChange>(sent: Sent): Promise<Sent> => ({
  ...sent,
  statusType: (await fetchCreditCard(sent.creditCardId.value)).cardStatus,
});
