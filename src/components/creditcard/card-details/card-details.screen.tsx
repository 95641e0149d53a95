import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type CreditCard, fetchCreditCard } from "@/records/credit-cards";
import { nls as form } from "@/resources/nls/account-input";
import { nls as links } from "../card-links.texts";
import { cardList } from "../credit-card";
import { CardPage } from "./card-page";
import { nls } from "./texts";

/** A credit card with its bill, its limits and what can be done with it. */
export default accountInquiry(
  {
    heading: nls.creditCardDetails.header,
    label: links.card.selectedCard,
    empty: form.noCards.CREDITCARD,
    read: async (card: CreditCard) => (await fetchCreditCard(card.id.value)).creditCard,
    ...cardList(),
  },
  ({ account, answer, refresh }) => (
    <Loaded reading={answer}>{(details) => <CardPage card={account} details={details} refresh={refresh} />}</Loaded>
  ),
);
