/*
 * Sends the bank a request to close a card, with a reason and a comment. On the way, the form
 * points out that add-on cards close too and shows any debt on a primary card. `request` turns the
 * entries into a change of status to CLD, which goes through the same updateCardStatus() as
 * blocking and activating a card.
 */
import type { Identifier } from "@/base-models/values";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type CardStatusChange, type CreditCard, isPrimaryCard, updateCardStatus } from "@/records/credit-cards";
import { CardDebts } from "../card-debts";
import { nls as links } from "../card-links.texts";
import { cardReasons } from "../card-reasons";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { atPresent, statusRow } from "../status-change";
import { nls } from "./texts";

const { cancelCard: labels } = nls;

/**
 * These keys are reason codes as well as names of labels. "OTH" is the one that asks for a
 * description.
 */
const { RLC, SRC, CHG, OTH } = labels;
const fetchCancelReasons = () => cardReasons("cardCancelReasons", { RLC, SRC, CHG, OTH }, "OTH");

const initialValues = (_: CardParams) => ({ card: null as CreditCard | null, reason: "", reasonDesc: "", comment: "" });

/** Asks the bank to close a card. */
export default flow({
  transactionName: labels.cardHeading,
  isCancelling: true,
  banner: labels.reviewHeading,
  buttons: { review: labels.continue, confirm: links.card.confirm },
  lists: { reasons: fetchCancelReasons },
  initialValues,
  // Leaves out only cards that are already closed, so a blocked card can still be cancelled here.
  // The note on add-on cards needs a chosen card that is a primary one.
  fields: (entered, { id }, { reasons }) => (
    <FormSection heading={labels.cancelHeadText1} help={labels.cancelHeadText2}>
      <CreditCardInput
        once="CANCEL_CARD"
        keep={({ cardStatus }) => cardStatus !== "CLD"}
        preselected={id ?? "only"}
        {...field(entered, "card")}
      />
      {entered.card && isPrimaryCard(entered.card) && <p>{labels.addOnCards}</p>}
      <CardDebts entered={entered} />
      <SelectField label={labels.reason} required={labels.reason2} describes options={reasons} {...field(entered, "reason")} />
      {entered.reason === "OTH" && (
        <TextField label={labels.specifyReason} required validator="COMMENTS" maxLength={80} {...field(entered, "reasonDesc")} />
      )}
      <CommentBox label={labels.comment} {...field(entered, "comment")} />
    </FormSection>
  ),
  // For example, "OTH" with the description "Moving abroad" sends both. If the customer then
  // changes to "CHG", the description is dropped, although it is still among the entries. An unset
  // reason is sent as undefined, whereas the comment goes along even if it is empty.
  request: ({ card, reason, reasonDesc, comment }): CardStatusChange & { creditCardId: Identifier } => ({
    creditCardId: card!.id,
    statusType: "CLD",
    statusUpdateReason: { cancelReason: reason || undefined, ...(reason === "OTH" && { reasonDesc }), comment },
  }),
  before: atPresent,
  // The default lets a record without a statusUpdateReason be shown too; its reason, description
  // and comment are then undefined.
  rows: ({ creditCardId, statusType, statusUpdateReason: { cancelReason, reasonDesc, comment } = {} }, { reasons }) => [
    { label: links.card.cardNumber, value: creditCardId },
    statusRow({ statusType }),
    { label: labels.reason, value: cancelReason, options: reasons },
    { label: labels.specifyReason, value: reasonDesc },
    { label: labels.comment, value: comment },
  ],
  send: updateCardStatus,
  confirmation: ({ serviceID }) => filed(serviceID, labels.transactionMessage),
});
