import type { CardRequest } from "@/components/creditcard/card-status";
import { isPrimary } from "@/components/creditcard/credit-card";
import { baseService } from "@/framework/base-models/service-base";
import { flow } from "@/framework/elements/api/forms/flow";
import { type Consent, ConsentFields, consentOf, consentRows, startConsent } from "../card-consent";
import { nls } from "../card-services.texts";

const { refund: labels } = nls;

const refund = ({ creditCardId }: Consent): Promise<CardRequest> =>
  baseService.add({ url: "creditCards/{creditCardId}/refund", version: "cz/v1" }, { creditCardId: creditCardId.value });

/** Asks for what the bank owes the holder of a card. */
export default flow({
  transactionName: labels.header,
  start: startConsent,
  fields: (entered) => <ConsentFields entered={entered} information={labels.information} keep={isPrimary} />,
  request: consentOf,
  rows: consentRows,
  send: refund,
  confirmation: ({ serviceID }) => ({ serviceNo: serviceID }),
});
