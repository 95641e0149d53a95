import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import type { Identifier } from "@/base-models/values";
import {
  type CreditCard,
  type CreditCardList,
  type CreditCardRecord,
  isCardOver,
  listedCreditCards,
  wholeCard,
} from "@/records/credit-cards";

/** The parameters that all screens of a card accept. `id` is the card that is selected at first. */
export interface CardParams {
  id?: Identifier;
}

/** Which of the customer's cards a list contains, and in what order. */
export interface CardChoice {
  /** Returns true for the cards that are offered. By default, all are. */
  keep?: (card: CreditCardRecord) => boolean;
  /** Returns true for the cards that come first. */
  first?: (card: CreditCardRecord) => boolean;
  /** True if the cards' details and limits aren't needed. They are then missing if they take longer than three seconds. */
  detailsOptional?: boolean;
}

/**
 * Returns the address and the parser for a list of the customer's cards. Among those that come first and the others, hotlisted and closed
 * cards come last.
 */
export const cardList = ({ keep = () => true, first = () => true, detailsOptional }: CardChoice = {}) => {
  const placeOf = (card: CreditCard) => Number(!first(card)) * 2 + Number(isCardOver(card));
  return {
    customURL: "cards/credit?expand=ALL",
    async parser(answer: CreditCardList) {
      const cards = await Promise.all(
        listedCreditCards()(answer).map((card) => {
          const read = (): Promise<CreditCard> => wholeCard(card);
          const listed = { ...card, limits: [] } as unknown as CreditCard;
          return detailsOptional ? unlessLate(read, listed, 3000) : unlessFailed(read, listed);
        }),
      );
      return cards.filter(keep).sort((a, b) => placeOf(a) - placeOf(b));
    },
  };
};
