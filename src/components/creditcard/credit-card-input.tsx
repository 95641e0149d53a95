import { AccountInput, type AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import type { CreditCard, CreditCardRecord } from "@/records/credit-cards";
import { nls as form } from "@/resources/nls/account-input";
import { nls } from "./card-links.texts";
import { cardList } from "./credit-card";

interface Props extends Omit<AccountInputProps<CreditCard>, "customURL" | "parser"> {
  /** Which of the customer's cards are offered. */
  keep?: (card: CreditCardRecord) => boolean;
}

/** The customer's choice among the own credit cards. */
export const CreditCardInput = ({ keep, ...props }: Props) => (
  <AccountInput label={nls.card.selectedCard} empty={form.noCards.CREDITCARD} required {...cardList(keep)} {...props} />
);
