/*
 * Takes the customer's choice to renew a card or not from the form to the bank as a boolean. Both
 * answers are valid requests, so the banner, the review row and the final message each have a text
 * for either. The current setting is fetched separately for comparison.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls as links } from "@/components/creditcard/card-links.texts";
import type { CardParams } from "@/components/creditcard/credit-card";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { isActiveCard } from "@/records/credit-cards";
import { type Consent, ConsentFields, consentNames, consentOf, consentRows, startConsent } from "../card-consent";
import { nls } from "../card-services.texts";

const { renewal: labels, label } = nls;

const choices = [
  { value: true, label: label.renew },
  { value: false, label: label.doNotRenew },
];

interface Renewal extends Consent {
  renew: boolean;
}

const update = ({ creditCardId, renew }: Renewal): Promise<Answer> =>
  baseService.update(
    { url: "creditCards/{creditCardId}/renewal", version: "cz/v1", body: { renew } },
    { creditCardId: creditCardId.value },
  );

/** Sets whether a card is renewed when it expires. */
export default flow({
  transactionName: labels.header,
  banner: ({ renew }: Renewal) => (renew ? labels.reviewRenew : labels.reviewNot),
  buttons: { confirm: links.card.confirm },
  // The empty string means that no option is chosen yet, which differs from false, the choice not
  // to renew.
  initialValues: (of: CardParams) => ({ ...startConsent(of), renew: "" as boolean | "" }),
  fields: (entered) => (
    <ConsentFields entered={entered} information={labels.information} keep={isActiveCard}>
      <RadioField label={label.choice} options={choices} {...field(entered, "renew")} />
    </ConsentFields>
  ),
  // Maps true to true and both false and the empty string to false, so later steps can't tell a
  // missing answer from "Do Not Renew".
  request: (entered): Renewal => ({ ...consentOf(entered), renew: entered.renew === true }),
  reviewData: consentNames,
  async before({ creditCardId }) {
    const { renewal } = await consentNames({ creditCardId });
    // Compares with undefined because false is a setting, too, and has to be shown as "Do Not
    // Renew". Only a card without a setting has nothing to compare with. As consentNames gets no
    // form here, it fetches the card.
    return renewal !== undefined && { creditCardId, renew: renewal };
  },
  rows: (request, card) => [...consentRows(request, card), { label: label.choice, value: request.renew ? label.renew : label.doNotRenew }],
  send: update,
  confirmation: (_, { renew }) => ({ successMessage: renew ? labels.renewed : labels.notRenewed }),
});
