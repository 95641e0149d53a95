import type { AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { type CreditCard, type CreditCardRecord, isCardOver, listedCreditCards } from "@/records/credit-cards";
import type { Identifier } from "@/records/values";

/** What every screen of a card may be opened with. */
export interface OfCard {
  id?: Identifier;
}

type Which = (card: CreditCardRecord) => boolean;

/** How the customer's cards are listed: all of them, or those that `keep` lets pass. Those that are over come last, unless others come `first`. */
export const cardList = (keep?: Which, first: Which = () => true) => {
  const parse = listedCreditCards(keep as Parameters<typeof listedCreditCards>[0]);
  const placeOf = (card: CreditCard) => Number(!first(card)) * 2 + Number(isCardOver(card));
  return {
    customURL: "cards/credit?expand=ALL",
    parser: (answer) => (parse(answer) as CreditCard[]).sort((a, b) => placeOf(a) - placeOf(b)),
  } as Pick<AccountInputProps<CreditCard>, "customURL" | "parser">;
};
