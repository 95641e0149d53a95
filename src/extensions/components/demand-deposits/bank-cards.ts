import { fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { DebitCardStatus } from "@/records/debit-cards";

/** A debit card as the bank's own card service lists it. */
export interface BankCard extends Identifier {
  cardStatus: DebitCardStatus;
  accountId: Identifier;
}

interface Listed {
  value: string;
  maskedValue: string;
  cardStatus: DebitCardStatus;
  accountId: Identifier;
}

export const fetchCard = async (): Promise<readonly BankCard[]> => {
  const debitCards: Listed[] = await fetchOnlyList({
    url: "brimoradebitCards",
    version: "cz/v1",
  });
  return debitCards.map(({ maskedValue, ...card }) => ({ ...card, displayValue: maskedValue }));
};

/** Parameters of a debit card's screen: the card, or the account whose card is meant. Both are optional. */
export interface OfDebitCard {
  cardNo?: Identifier;
  id?: Identifier;
}

export const isMeant = ({ cardNo, id }: OfDebitCard, card: BankCard): boolean =>
  cardNo ? card.value === cardNo.value : card.accountId.value === id?.value;

export const cardKey = ({ value, displayValue }: Identifier): Identifier => ({ value, displayValue });
