/*
 * Takes a card, a reason and a comment, turns them into a change of the card's status and shows
 * that for review before it is sent. The reasons are read once as a list of the flow and serve
 * both the field and the wording of the review row.
 */
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type CreditCard, updateCardStatus } from "@/records/credit-cards";
import { nls as links } from "../card-links.texts";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { atPresent, statusRow } from "../status-change";
import { ActivationFields, fetchActivateReasons, newActivation } from "./activation-fields";
import { nls } from "./texts";

const { activateCard: labels } = nls;

/**
 * The card is null until one is chosen. Reason and comment are spread into the same object, so
 * ActivationFields can edit them in place.
 */
const initialValues = (_: CardParams) => ({ card: null as CreditCard | null, ...newActivation() });

/** Requests the activation of a card that is new or was out of use. */
export default flow({
  transactionName: labels.cardHeading,
  buttons: { confirm: labels.activate },
  lists: { reasons: fetchActivateReasons },
  initialValues,
  // Offers cards with the status IAT; the id from the parameters preselects one.
  fields: (entered, { id }, { reasons }) => (
    <FormSection help={labels.activateMsg}>
      <CreditCardInput
        detailsOptional
        once="ACTIVATE_CARD"
        keep={({ cardStatus }) => cardStatus === "IAT"}
        preselected={id}
        {...field(entered, "card")}
      />
      <ActivationFields entered={entered} reasons={reasons} />
    </FormSection>
  ),
  // Relies on the required card having been chosen. An empty reason becomes undefined, so no blank
  // code is sent.
  request: ({ card, reason }) => ({
    creditCardId: card!.id,
    statusType: "ACT" as const,
    statusUpdateReason: { activateReason: reason || undefined },
  }),
  // The request has no place for the comment, so the review gets it from the entered values.
  reviewData: (_, entered) => ({ comment: entered?.comment }),
  before: atPresent,
  rows: ({ creditCardId, statusType, statusUpdateReason: { activateReason } = {} }, { comment, reasons }) => [
    { label: links.card.cardNumber, value: creditCardId },
    statusRow({ statusType }),
    { label: labels.reason, value: activateReason, options: reasons },
    { label: labels.comment, value: comment },
  ],
  send: updateCardStatus,
  confirmation: ({ serviceID }) => filed(serviceID, labels.transactionMessage),
});
