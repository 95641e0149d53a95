/*
 * Takes the customer from the choice of an inactive card through the consent to a status change of
 * type ACT. ConsentFields fills the values that startConsent sets up, statusConsent turns them
 * into the request, and updateCardStatus sends it. The review rows and the final message are made
 * from that request, not from the form.
 */
import { format } from "@/base-models/formatters";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { atPresent, statusRow } from "@/components/creditcard/status-change";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { flow } from "@/framework/elements/api/forms/flow";
import { updateCardStatus } from "@/records/credit-cards";
import { ConsentFields, startConsent, statusConsent } from "../card-consent";
import { nls } from "../card-services.texts";

const { inactive: labels } = nls;

/** Activates an inactive card, with its holder's consent. */
export default flow({
  transactionName: labels.header,
  banner: labels.review,
  buttons: { confirm: links.card.confirm },
  initialValues: startConsent,
  fields: (entered) => (
    <ConsentFields
      once="ACTIVATE_CARD"
      entered={entered}
      information={labels.information}
      keep={({ cardStatus }) => cardStatus === "IAT"}
    />
  ),
  request: statusConsent("ACT"),
  before: atPresent,
  rows: (sent) => [{ label: links.card.cardNumber, value: sent.creditCardId }, statusRow(sent)],
  send: updateCardStatus,
  // Only the last four characters of the number are shown: one that ends in 4147 gives "credit
  // card ending with 4147".
  confirmation: ({ serviceID }, { creditCardId }) =>
    filed(serviceID, format(labels.outcome, { cardNo: creditCardId.displayValue.slice(-4) })),
});
