import { CardDebts } from "@/components/creditcard/card-debts";
import { flow } from "@/framework/elements/api/forms/flow";
import { updateCardStatus } from "@/records/credit-cards";
import { ConsentFields, consentNames, consentRows, startConsent, statusConsent } from "../card-consent";
import { nls } from "../card-services.texts";

const { closure: labels } = nls;

/** Has a card closed, once its holder knows what that means. */
export default flow({
  transactionName: labels.header,
  banner: labels.review,
  start: startConsent,
  fields: (entered) => (
    <ConsentFields entered={entered} information={labels.information} keep={({ cardStatus }) => cardStatus !== "CLD"}>
      <CardDebts entered={entered} />
    </ConsentFields>
  ),
  request: statusConsent("CLD"),
  names: consentNames,
  rows: consentRows,
  send: updateCardStatus,
  confirmation: ({ serviceID }) => ({ serviceNo: serviceID }),
});
