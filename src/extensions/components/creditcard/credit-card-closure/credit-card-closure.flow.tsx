/*
 * Takes the customer from the choice of a card through the consent to a status change of type CLD.
 * CardDebts gets the same entered object as the card field, so it can follow the choice. As the
 * form asks for no reason, statusConsent sends an empty one.
 */
import { CardDebts } from "@/components/creditcard/card-debts";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { atPresent, statusRow } from "@/components/creditcard/status-change";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { flow } from "@/framework/elements/api/forms/flow";
import { updateCardStatus } from "@/records/credit-cards";
import { ConsentFields, startConsent, statusConsent } from "../card-consent";
import { nls } from "../card-services.texts";

const { closure: labels } = nls;

/** Requests the closure of a card. Its holder first has to agree to the consequences. */
export default flow({
  transactionName: labels.header,
  isCancelling: true,
  banner: labels.review,
  buttons: { confirm: links.card.confirm },
  initialValues: startConsent,
  // Any card that isn't closed yet can be chosen, so inactive and blocked ones too.
  fields: (entered) => (
    <ConsentFields once="CANCEL_CARD" entered={entered} information={labels.information} keep={({ cardStatus }) => cardStatus !== "CLD"}>
      <CardDebts entered={entered} />
    </ConsentFields>
  ),
  request: statusConsent("CLD"),
  before: atPresent,
  rows: (sent) => [{ label: links.card.cardNumber, value: sent.creditCardId }, statusRow(sent)],
  send: updateCardStatus,
  confirmation: ({ serviceID }) => filed(serviceID),
});
