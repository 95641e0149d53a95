import { observer } from "mobx-react-lite";
import { nls as details } from "@/components/creditcard/card-details/texts";
import { baseService } from "@/framework/base-models/service-base";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { flow } from "@/framework/elements/api/forms/flow";
import type { CreditCardRequest } from "@/records/credit-cards";
import type { Amount } from "@/records/values";
import { type Consent, ConsentFields, consentOf, consentRows, startConsent } from "../card-consent";
import { nls } from "../card-services.texts";

const { refund: labels } = nls;
const { creditBalance } = details.creditCardDetails;

interface Refund extends Consent {
  creditBalance: Amount;
}

const refund = ({ creditCardId }: Refund): Promise<CreditCardRequest> =>
  baseService.add({ url: "creditCards/{creditCardId}/refund", version: "cz/v1" }, { creditCardId: creditCardId.value });

const Owed = observer(({ entered: { card } }: { entered: ReturnType<typeof startConsent> }) =>
  card ? <ReadOnly label={creditBalance} value={card.creditBalance} /> : null,
);

/** Asks for what the bank owes the holder of a card. */
export default flow({
  transactionName: labels.header,
  start: startConsent,
  fields: (entered) => (
    <ConsentFields entered={entered} information={labels.information} keep={(card) => !!card.creditBalance} empty={labels.none}>
      <Owed entered={entered} />
    </ConsentFields>
  ),
  request: (entered): Refund => ({ ...consentOf(entered), creditBalance: entered.card!.creditBalance! }),
  rows: (request) => [...consentRows(request), { label: creditBalance, value: request.creditBalance }],
  send: refund,
  confirmation: ({ serviceID }) => ({ serviceNo: serviceID }),
});
