import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { notYet, statusName } from "@/components/demand-deposits/debit-cards";
import { nls as cardTexts } from "@/components/demand-deposits/debit-cards.texts";
import { optionsOf } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type FiledCardRequest, isUsableDebitCard } from "@/records/debit-cards";
import { type BankCard, cardKey, isMeant, type OfDebitCard } from "../bank-cards";
import { nls as common } from "../bank-cards.texts";
import { BlockReason, fetchReasons, type Reason, reasonOf, reasonRows } from "../block-reason";
import { CardChoice } from "../card-choice";
import { nls } from "../debit-card-hotlisting/texts";

const version = "cz/v1";

const { hotlisting: labels } = nls;

type Action = keyof typeof nls.blockType;

interface Change extends Partial<Reason> {
  cardNo: Identifier;
  actionType: Action;
}

/** Returns the card's expiry date. */
const fetchExpiry = async (cardNo: string): Promise<string> => {
  const { expiryDate }: { expiryDate: string } = await baseService.add({
    url: "brimoradebitCards/fetchexpirydate",
    repeatable: true,
    version,
    body: { cardNo },
  });
  return expiryDate;
};

const blockUnblockRequest = ({ cardNo, actionType, reason, reasonDesc }: Change): Promise<FiledCardRequest> =>
  baseService.add({
    url: "brimoradebitCards/tempblockunblock",
    version,
    dedupeKey: [cardNo.value],
    body: { cardNo: cardNo.value, actionType, reason: reason ?? null, reasonDesc: reasonDesc ?? null },
  });

const initialValues = (of: OfDebitCard & { actionType?: Action }) => ({
  of,
  card: null as BankCard | null,
  expiry: reading(fetchExpiry),
  actionType: "" as Action | "",
  reason: "",
  reasonDesc: "",
});

type Entered = ReturnType<typeof initialValues>;

/** Returns an error message if the card's current status doesn't allow the action. */
const problemOf = ({ cardStatus }: BankCard, action: Action) =>
  action === "TEM" ? !isUsableDebitCard({ cardStatus }) && nls.common.alreadyblocked : cardStatus !== "INACTIVE" && nls.common.notBlocked;

/** True if the user wants to block a card that still works. Until a card is chosen, the action for which the form was opened counts. */
const isToBeBlocked = ({ card, actionType, of }: Entered) => (card ? isUsableDebitCard(card) && actionType : of.actionType) === "TEM";

const CardAction = observer(({ entered }: { entered: Entered }) => {
  const { card, expiry, actionType } = entered;
  if (!card) return null;
  return (
    <>
      <ReadOnly label={common.currentStatus} value={statusName(card.cardStatus)} />
      {expiry.value && <ReadOnly label={nls.common.expiryDate} value={expiry.value} date="monthYearFormat" />}
      <RadioField
        label={nls.common.blockType}
        options={optionsOf(nls.blockType)}
        rule={(action) => problemOf(card, action as Action)}
        {...field(entered, "actionType")}
      />
      {actionType === "TEM" && <BlockReason entered={entered} />}
    </>
  );
});

/** Blocks a card temporarily, or unblocks it. */
export default flow({
  heading: nls.header.blockUnblock,
  transactionName: ({ actionType }) => (actionType === "TEM" ? labels.transactionName : labels.unblockName),
  banner: ({ actionType }) => (actionType === "TEM" ? labels.reviewHeadBlock : labels.reviewHeadUnblock),
  buttons: { confirm: cardTexts.buttons.confirm },
  initialValues,
  fields: (entered) => (
    <FormSection help={isToBeBlocked(entered) && notYet()}>
      <CardChoice
        entered={entered}
        of={entered.of}
        keep={({ cardStatus }) => cardStatus !== "HOTLISTED"}
        onChange={(card) => {
          entered.actionType = (isMeant(entered.of, card) && entered.of.actionType) || "";
          entered.expiry.clear();
          entered.expiry.read(card.value);
        }}
      />
      <CardAction entered={entered} />
    </FormSection>
  ),
  request: ({ card, actionType, ...reason }): Change => ({
    cardNo: cardKey(card!),
    actionType: actionType as Action,
    ...(actionType === "TEM" && reasonOf(reason)),
  }),
  lists: { reasons: fetchReasons },
  rows: ({ cardNo, actionType, ...reason }, { reasons }) => [
    { label: common.cardNum, value: cardNo },
    { label: nls.common.blockType, value: nls.blockType[actionType] },
    ...reasonRows(reason, reasons),
  ],
  send: blockUnblockRequest,
  confirmation: ({ serviceId }, { cardNo, actionType }) => ({
    serviceNo: serviceId,
    successMessage: actionType === "TEM" ? labels.hotlistconfirm : labels.unblocked,
    confirmScreenDetails: [
      { label: labels.cardNo, value: cardNo },
      { label: common.currentStatus, value: statusName(actionType === "TEM" ? "INACTIVE" : "ISSUED") },
      { label: nls.common.blockType, value: nls.blockType[actionType] },
    ],
  }),
});
