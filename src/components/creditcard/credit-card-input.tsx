import { observer } from "mobx-react-lite";
import { AccountInput, type AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { fieldValue } from "@/framework/elements/api/fields/field-state";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import type { CreditCard, CreditCardRecord } from "@/records/credit-cards";
import { nls as form } from "@/resources/nls/account-input";
import { nls } from "./card-links.texts";
import { cardList } from "./credit-card";

interface Props extends Omit<AccountInputProps<CreditCard>, "customURL" | "parser"> {
  /** Which of the customer's cards are offered. */
  keep?: (card: CreditCardRecord) => boolean;
  /** Which of them come first. */
  first?: (card: CreditCardRecord) => boolean;
  /** The service request by which the bank does what the form asks for, where a card can have that only once. */
  once?: string;
}

/** The customer's choice among the own credit cards. */
export const CreditCardInput = observer(({ keep, first, once, ...props }: Props) => {
  const card = fieldValue(props);
  return (
    <>
      <AccountInput label={nls.card.selectedCard} empty={form.noCards.CREDITCARD} required {...cardList(keep, first)} {...props} />
      {once && card && <PendingServiceRequest types={[once]} of={card.id} />}
    </>
  );
});
