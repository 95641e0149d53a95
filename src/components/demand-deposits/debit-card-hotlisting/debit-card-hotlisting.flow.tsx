/*
 * Blocks a debit card for a time or for good, and can order a replacement after a permanent block.
 * The entries become a Block, whose temporary flag decides between a service request and the
 * hotlist call. The replacement is a second call after the block, and its answer is stored on the
 * block's answer. That lets the confirmation tell apart a block alone, a block with its
 * replacement and a block whose replacement is still missing.
 */
import { observer } from "mobx-react-lite";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import type { Reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, joinTexts } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { accountDetails } from "@/framework/elements/api/confirm-screen/follow-ups";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import { deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type DebitCard, debitCardKeys, type FiledCardRequest, isUsableDebitCard, replaceDebitCard } from "@/records/debit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { createServiceRequest } from "@/records/service-requests";
import { nls as replacing } from "@/resources/nls/card-replacement";
import { cardRequest } from "../card-request";
import { DebitCardHead } from "../debit-card-head";
import { notYet } from "../debit-cards";
import { nls as cardTexts } from "../debit-cards.texts";
import { orderAgain } from "../order-again";
import { ReplacementChoice } from "../replacement-choice";
import { nls } from "./texts";

const { hotlisting: labels } = nls;

type BlockType = keyof typeof nls.blockType;

/** ID of the temporary block among the bank's service requests. */
const temporaryBlock = "SRX000000021";

/**
 * Comes in two shapes: a temporary block has the flag and neither reason nor replacement, while a
 * permanent one has the reason as its body and perhaps a replacement.
 */
interface Block {
  accountId: Identifier;
  cardNo: Identifier;
  /** True for a temporary block. */
  temporary?: true;
  /** Code of the reason for a permanent block. It's sent as plain text, as the whole body. */
  body?: string;
  /** Delivery details of a replacement card. Missing if the customer doesn't want one. */
  replacement?: DeliveryRequest;
}

/**
 * Leaves the replacement out, as a later step orders it. What remains in card is the two IDs that
 * both calls need.
 */
const block = ({ temporary, body, replacement: _, ...card }: Block): Promise<FiledCardRequest> =>
  temporary
    ? createServiceRequest(cardRequest("BLOCKED_DEBIT_CARD", card, temporaryBlock))
    : baseService.add({ url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/hotlist", data: body }, debitCardKeys(card));

/**
 * The parameters hold the card and perhaps a preselected type of block, which are separated here
 * so that the card carries no form entry. An empty type means that nothing is chosen yet, so
 * neither the permanent block's fields nor the look for a pending request appears.
 */
const initialValues = ({ blockType, ...card }: DebitCard & { blockType?: BlockType }) => ({
  card,
  blockType: (blockType ?? "") as BlockType | "",
  reason: "",
  replaceConfirmationType: "" as "OPTION_YES" | "OPTION_NO" | "",
  delivery: newDelivery(),
});

type Entered = ReturnType<typeof initialValues>;

/**
 * The components get the whole entries object, not single values. As observers, they redraw when
 * an entry that they read changes.
 */
interface Props {
  entered: Entered;
  reasons: Reading<readonly Enumerated[]>;
}

/** The fields for a permanent block, with a warning that it's final. */
const ForGood = observer(({ entered, reasons }: Props) => (
  <>
    <p>{format(cardTexts.blocks.final, { block: nls.blockType.HOTLIST })}</p>
    <SelectField label={nls.common.reasonLabel} required={labels.selectReason} describes options={reasons} {...field(entered, "reason")} />
    <ReplacementChoice entered={entered} texts={labels} />
  </>
));

/** Returns texts about how long the card still works. For a temporary block, they also point to the permanent one for lost cards. */
const worksUntil = ({ card, blockType }: Entered) => {
  if (blockType === "TEM") return [cardTexts.blocks.untilDealt, format(cardTexts.blocks.final, { block: nls.blockType.HOTLIST })];
  // Applies to a permanent block and also while no type is chosen. A card that isn't usable gives
  // false in place of a text.
  return [isUsableDebitCard(card) && notYet()];
};

const Kind = observer(({ entered, reasons }: Props) => {
  const { card, blockType } = entered;
  // A card that is already blocked temporarily can only be blocked permanently.
  const kinds = optionsOf(nls.blockType).filter(({ value }) => value === "HOTLIST" || isUsableDebitCard(card));
  return (
    <>
      <RadioField label={nls.common.blockType} options={kinds} {...field(entered, "blockType")} />
      {blockType === "HOTLIST" && <ForGood entered={entered} reasons={reasons} />}
      {blockType === "TEM" && <PendingServiceRequest types={["BLOCKED_DEBIT_CARD"]} of={card.cardNo} />}
    </>
  );
});

/** Blocks a card temporarily or permanently. After a permanent block, the customer can have the card replaced. */
export default flow({
  heading: nls.header.blockCard,
  transactionName: labels.transactionName,
  // Reads the request, not the entries. A permanent block has no temporary flag, so it adds no
  // second text.
  banner: ({ temporary }: Block) => joinTexts([labels.reviewHead, temporary && cardTexts.blocks.untilDealt], " "),
  buttons: { confirm: cardTexts.buttons.confirm },
  lists: { reasons: () => unlessFailed(() => enumeration("cardHotlistReasons"), []) },
  initialValues,
  // The head shows Active or Inactive, depending on whether the card is usable, in place of its
  // own status name.
  fields: (entered, _, { reasons }) => (
    <>
      <DebitCardHead card={entered.card} status={isUsableDebitCard(entered.card) ? nls.common.active : nls.common.inactive} />
      <FormSection help={joinTexts([...worksUntil(entered), labels.blockMsg], " ")}>
        <Kind entered={entered} reasons={reasons} />
      </FormSection>
    </>
  ),
  request({ card: { accountId, cardNo }, blockType, reason, replaceConfirmationType, delivery }): Block {
    // Copies just the two IDs, as the entered card has many more fields that the request doesn't
    // need.
    const card = { accountId, cardNo };
    // Returns early so that a reason or delivery place, entered before the user changed from
    // permanent to temporary, isn't carried along.
    if (blockType === "TEM") return { ...card, temporary: true };
    // With OPTION_NO, false is spread, which adds nothing. The replacement then stays missing, and
    // that is what the later steps test.
    return { ...card, body: reason, ...(replaceConfirmationType === "OPTION_YES" && { replacement: deliveryRequest(delivery) }) };
  },
  // A temporary block leaves the reason and delivery rows without a value, because its request has
  // neither.
  rows: ({ accountId, cardNo, temporary, body, replacement }, { reasons }) => [
    { label: cardTexts.debitCards.accountNo, value: accountId },
    { label: cardTexts.debitCards.cardNumber, value: cardNo },
    { label: nls.common.blockType, value: nls.blockType[temporary ? "TEM" : "HOTLIST"] },
    { label: nls.common.reasonLabel, value: body, options: reasons },
    { heading: labels.replacementCard },
    { label: cardTexts.debitCards.deliveryLocation, value: replacement && addressLines(replacement.address) },
  ],
  followUps: [accountDetails],
  // The type adds the replacement's answer, which block itself doesn't fill in. The step
  // afterwards does.
  send: (sent): Promise<FiledCardRequest & { replaced?: FiledCardRequest }> => block(sent),
  afterwards: {
    ...replacing.replacement,
    // Gets the answer to the block and the original request. If no replacement was wanted, it
    // makes no call and returns undefined.
    async send(blocked, { replacement, ...card }) {
      // The assignment waits for the answer, so a failed order leaves replaced unset although the
      // card is already blocked. The confirmation relies on this to offer ordering again.
      if (replacement) blocked.replaced = await replaceDebitCard(card, replacement, { secondCall: replacing.replacement.name });
      return blocked.replaced;
    },
  },
  // With a replacement requested, there can be two request numbers, so the block's number moves
  // from serviceNo to a labelled row beside the replacement's. Without one, it stays in serviceNo
  // and that row is empty. The delivery address needs a completed replacement, which exists only
  // if the request had one, so the assertion holds. Ordering again is offered if a replacement was
  // requested but has no answer.
  confirmation: ({ serviceId, replaced }, { accountId, cardNo, temporary, body, replacement }, { reasons }) => ({
    ...(temporary
      ? filed(serviceId, cardTexts.blocks.untilDealt)
      : { serviceNo: replacement ? undefined : serviceId, successMessage: { AUTO_AUTH: labels.hotlistconfirm } }),
    confirmScreenDetails: [
      { label: cardTexts.debitCards.cardNumber, value: cardNo },
      { label: format(labels.srMessage, { txn: nls.header.blockCard }), value: replacement && serviceId, result: true },
      { label: format(labels.srMessage, { txn: labels.replacementCard }), value: replaced?.serviceId, result: true },
      temporary
        ? { label: nls.common.blockType, value: nls.blockType.TEM }
        : { label: nls.common.reasonLabel, value: body, options: reasons },
      { heading: labels.replacementCard },
      { label: cardTexts.debitCards.deliveryLocation, value: replaced && addressLines(replacement!.address) },
    ],
    actions: [replacement && !replaced && orderAgain({ accountId, cardNo })],
  }),
});
