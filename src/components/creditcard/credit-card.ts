import type { AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { creditCards } from "@/framework/elements/api/accounts/payment-sources";
import { type CreditCard, type CreditCardRecord, isCardOver } from "@/records/credit-cards";
import type { Identifier } from "@/records/values";

/** What every screen of a card may be opened with. */
export interface OfCard {
  id?: Identifier;
}

/** How the customer's cards are listed: all of them, or those that `keep` lets pass. Those that are over come last. */
export const cardList = (keep?: (card: CreditCardRecord) => boolean) => {
  const parse = creditCards(keep as Parameters<typeof creditCards>[0]);
  return {
    customURL: "cards/credit?expand=ALL",
    parser: (answer) => (parse(answer) as CreditCard[]).sort((a, b) => Number(isCardOver(a)) - Number(isCardOver(b))),
  } as Pick<AccountInputProps<CreditCard>, "customURL" | "parser">;
};
