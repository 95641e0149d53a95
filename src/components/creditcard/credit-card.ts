import { tooLate } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Identifier } from "@/base-models/values";
import {
  type CreditCard,
  type CreditCardList,
  type CreditCardRecord,
  isCardOver,
  listedCreditCards,
  wholeCard,
} from "@/records/credit-cards";

/** What every screen of a card may be opened with. */
export interface CardParams {
  id?: Identifier;
}

type Which = (card: CreditCardRecord) => boolean;

/** How the customer's cards are listed: all of them, or those that `keep` lets pass. Those that are over come last, unless others come `first`. */
export const cardList = (keep: Which = () => true, first: Which = () => true) => {
  const placeOf = (card: CreditCard) => Number(!first(card)) * 2 + Number(isCardOver(card));
  return {
    customURL: "cards/credit?expand=ALL",
    async parser(answer: CreditCardList) {
      const listed = listedCreditCards()(answer);
      const reads = listed.map(wholeCard);
      const late = tooLate(reads);
      const cards = await Promise.all(
        listed.map((card, at) => unlessFailed(() => Promise.race([reads[at]!, late]), { ...card, limits: [] } as unknown as CreditCard)),
      );
      return cards.filter(keep).sort((a, b) => placeOf(a) - placeOf(b));
    },
  };
};
