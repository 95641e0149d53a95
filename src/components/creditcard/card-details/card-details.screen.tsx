import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type CreditCard, type CreditCardRecord, fetchCreditCard } from "@/records/credit-cards";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { nls as links } from "../card-links.texts";
import { type CardParams, cardList } from "../credit-card";
import { CardPage } from "./card-page";
import { nls } from "./texts";

interface Params extends CardParams {
  /** The billing day from a request that was sent back. */
  billingCycleDay?: string;
}

/** A credit card with its bill, its limits and the actions that are available for it. */
export default accountInquiry<CreditCard, CreditCardRecord, Params>(
  {
    heading: nls.creditCardDetails.header,
    label: links.card.selectedCard,
    empty: accountTexts.noCards.CREDITCARD,
    read: async (card) => await fetchCreditCard(card.id.value),
    ...cardList({ detailsOptional: true }),
  },
  ({ params: { id, billingCycleDay }, account, answer, refresh }) => (
    <Loaded reading={answer}>
      {(details) => (
        <CardPage
          card={account}
          details={details}
          refresh={refresh}
          billingCycleDay={account.id.value === id?.value ? billingCycleDay : undefined}
        />
      )}
    </Loaded>
  ),
);
