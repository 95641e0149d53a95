/*
 * Takes the customer from the choice of a card with a credit balance through the consent to a
 * request for its refund. The request holds just the card's id, so consentNames adds the card's
 * record for the review: the chosen one or, without a form, one fetched from the bank.
 */
import { observer } from "mobx-react-lite";
import { baseService } from "@/base-models/service-base";
import { nls as cardTexts } from "@/components/creditcard/card-details/texts";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { flow } from "@/framework/elements/api/forms/flow";
import type { CreditCardRequest } from "@/records/credit-cards";
import { type Consent, ConsentFields, consentNames, consentOf, consentRows, startConsent } from "../card-consent";
import { nls } from "../card-services.texts";

const { refund: labels } = nls;
const { creditBalance } = cardTexts.creditCardDetails;

/**
 * The id goes into the address and there is no body, so the amount on the screen is for
 * information and isn't sent.
 */
const refund = ({ creditCardId }: Consent): Promise<CreditCardRequest> =>
  baseService.add({ url: "creditCards/{creditCardId}/refund", version: "cz/v1" }, { creditCardId: creditCardId.value });

/**
 * Has to be an observer itself: ConsentFields, which shows it, isn't one, so the balance wouldn't
 * appear when a card is chosen.
 */
const Owed = observer(({ entered: { card } }: { entered: ReturnType<typeof startConsent> }) =>
  card ? <ReadOnly label={creditBalance} value={card.creditBalance} /> : null,
);

/** Requests a refund of a card's credit balance. */
export default flow({
  transactionName: labels.header,
  buttons: { confirm: links.card.confirm },
  initialValues: startConsent,
  fields: (entered) => (
    <ConsentFields
      once="REFUND_CARD_BALANCE"
      entered={entered}
      information={labels.information}
      keep={(card) => !!card.creditBalance}
      empty={labels.none}
    >
      <Owed entered={entered} />
    </ConsentFields>
  ),
  request: consentOf,
  reviewData: consentNames,
  rows: (request, card) => [...consentRows(request, card), { label: creditBalance, value: card.creditBalance }],
  send: refund,
  confirmation: ({ serviceID }) => filed(serviceID),
});
