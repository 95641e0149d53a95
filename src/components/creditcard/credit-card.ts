import type { AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { type CreditCard, type CreditCardRecord, isCardOver, listedCreditCards } from "@/records/credit-cards";
import type { Identifier } from "@/records/values";

/** What every screen of a card may be opened with. */
export interface OfCard {
  id?: Identifier;
}

/** How the customer's cards are listed: all of them, or those that `keep` lets pass. Those that are over come last. */
export const cardList = (keep?: (card: CreditCardRecord) => boolean) => {
  const parse = listedCreditCards(keep as Parameters<typeof listedCreditCards>[0]);
  return {
    customURL: "cards/credit?expand=ALL",
    parser: (answer) => (parse(answer) as CreditCard[]).sort((a, b) => Number(isCardOver(a)) - Number(isCardOver(b))),
  } as Pick<AccountInputProps<CreditCard>, "customURL" | "parser">;
};
