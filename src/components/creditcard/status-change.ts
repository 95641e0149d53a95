import type { Identifier } from "@/base-models/values";
import type { Row } from "@/framework/elements/api/display/rows";
import { type CreditCardRecord, fetchCreditCard } from "@/records/credit-cards";
import { nls } from "./card-links.texts";

interface StatusChange {
  creditCardId: Identifier;
  statusType: CreditCardRecord["cardStatus"];
}

/** The card's new status. Activating and closing a card are the same transaction, so approvers need this row to distinguish them. */
export const statusRow = ({ statusType }: Pick<StatusChange, "statusType">): Row => ({
  label: nls.card.cardStatus,
  value: nls.cardStatus[statusType],
  result: true,
});

/** Returns the request with the card's current status, for comparison. */
export const atPresent = async <Sent extends StatusChange>(sent: Sent): Promise<Sent> => ({
  ...sent,
  statusType: (await fetchCreditCard(sent.creditCardId.value)).cardStatus,
});
