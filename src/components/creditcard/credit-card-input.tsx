import { observer } from "mobx-react-lite";
import { AccountInput, type AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { fieldValue } from "@/framework/elements/api/fields/field-state";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import type { CreditCard } from "@/records/credit-cards";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { nls } from "./card-links.texts";
import { type CardChoice, cardList } from "./credit-card";

interface Props extends Omit<AccountInputProps<CreditCard>, "customURL" | "parser">, CardChoice {
  /** The type of service request that the form sends, if there can only be one at a time for a card. */
  once?: string;
}

/** The choice of one of the customer's own credit cards. */
export const CreditCardInput = observer(({ keep, first, detailsOptional, once, ...props }: Props) => {
  const card = fieldValue(props);
  return (
    <>
      <AccountInput
        label={nls.card.selectedCard}
        empty={accountTexts.noCards.CREDITCARD}
        required
        {...cardList({ keep, first, detailsOptional })}
        {...props}
      />
      {once && card && <PendingServiceRequest types={[once]} of={card.id} />}
    </>
  );
});
