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

/** The parameters that all screens of a card accept. `id` is the card that is selected at first. */
export interface CardParams {
  id?: Identifier;
}

type Which = (card: CreditCardRecord) => boolean;

/**
 * Returns the address and the parser for a list of the customer's cards: all of them, or those for which `keep` returns true. Cards for
 * which `first` returns true come first. Among these and the others, hotlisted and closed cards come last. A card lacks its
 * details and limits if they come more than three seconds after those of another card or, with `detailsOptional`, after the list.
 */
export const cardList = (keep: Which = () => true, first: Which = () => true, detailsOptional = false) => {
  const placeOf = (card: CreditCard) => Number(!first(card)) * 2 + Number(isCardOver(card));
  return {
    customURL: "cards/credit?expand=ALL",
    async parser(answer: CreditCardList) {
      const listed = listedCreditCards()(answer);
      const reads = listed.map(wholeCard);
      const late = tooLate(detailsOptional ? [Promise.resolve()] : reads);
      const cards = await Promise.all(
        listed.map((card, at) => unlessFailed(() => Promise.race([reads[at]!, late]), { ...card, limits: [] } as unknown as CreditCard)),
      );
      return cards.filter(keep).sort((a, b) => placeOf(a) - placeOf(b));
    },
  };
};
