import { observer } from "mobx-react-lite";
import { format } from "@/framework/base-models/formatters";
import { baseService, together } from "@/framework/base-models/service-base";
import { type Enumerated, enumeration } from "@/framework/elements/api/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type DeliveryRequest, deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type DebitCard, debitCardKeys, type FiledCardRequest, isUsableDebitCard, replaceDebitCard } from "@/records/debit-cards";
import { createServiceRequest } from "@/records/service-requests";
import type { Identifier } from "@/records/values";
import { cardRequest } from "../card-request";
import { DebitCardHead } from "../debit-card-head";
import { nls as common } from "../debit-cards.texts";
import { nls } from "./texts";

const { hotlisting: labels } = nls;

type BlockType = keyof typeof nls.blockType;

const fetchHotlistReasons = () => enumeration("cardHotlistReasons");

/** The bank's definition of a temporary block. */
const temporaryBlock = "SRX000000021";

interface Block {
  accountId: Identifier;
  cardNo: Identifier;
  blockType: BlockType;
  reason?: Pick<Enumerated, "code" | "description">;
  replacement?: DeliveryRequest;
}

/** The reason's code is the whole body, as bare text. */
const hotlistRequest = ({ reason, ...card }: Block): Promise<FiledCardRequest> =>
  baseService.add({ url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/hotlist", data: reason!.code }, debitCardKeys(card));

const block = (request: Block): Promise<FiledCardRequest> =>
  request.blockType === "TEM" ? createServiceRequest(cardRequest("BLOCKED_DEBIT_CARD", request, temporaryBlock)) : hotlistRequest(request);

const start = ({ blockType, ...card }: DebitCard & { blockType?: BlockType }) => ({
  card,
  blockType: (blockType ?? "") as BlockType | "",
  reasons: null as readonly Enumerated[] | null,
  reason: "",
  replaceConfirmationType: "" as "OPTION_YES" | "OPTION_NO" | "",
  delivery: newDelivery(),
});

type Entered = ReturnType<typeof start>;

/** What has to be known of a block for good. */
const ForGood = observer(({ entered }: { entered: Entered }) => {
  const found = useReading(async () => {
    entered.reasons = await fetchHotlistReasons();
    return entered.reasons;
  });
  return (
    <>
      <p>{common.blocks.final}</p>
      <SelectField
        label={nls.common.reasonLabel}
        required={labels.selectReason}
        options={found.value}
        source={found}
        {...field(entered, "reason")}
      />
      <YesNo label={labels.hotlistReplaceCard} yes="OPTION_YES" no="OPTION_NO" {...field(entered, "replaceConfirmationType")}>
        <p>{labels.hotlistReplaceCardAddress}</p>
        <DeliveryLocation delivery={entered.delivery} />
      </YesNo>
    </>
  );
});

const Kind = observer(({ entered }: { entered: Entered }) => {
  const { card, blockType } = entered;
  // What is blocked for a time already can only be blocked for good.
  const kinds = optionsOf(nls.blockType).filter(({ value }) => value === "HOTLIST" || isUsableDebitCard(card));
  return (
    <>
      <RadioField label={nls.common.blockType} options={kinds} {...field(entered, "blockType")} />
      {blockType === "HOTLIST" && <ForGood entered={entered} />}
    </>
  );
});

/** Blocks a card, for a time or for good and then, if the customer wants, with another in its place. */
export default flow({
  heading: nls.header.blockCard,
  transactionName: labels.transactionName,
  banner: labels.reviewHead,
  start,
  fields: (entered) => (
    <>
      <DebitCardHead card={entered.card} />
      <FormSection help={labels.blockMsg}>
        <Kind entered={entered} />
      </FormSection>
    </>
  ),
  request: ({ card: { accountId, cardNo }, blockType, reasons, reason, replaceConfirmationType, delivery }): Block => ({
    accountId,
    cardNo,
    blockType: blockType as BlockType,
    ...(blockType === "HOTLIST" && {
      reason: reasons!.find(({ code }) => code === reason),
      replacement: replaceConfirmationType === "OPTION_YES" ? deliveryRequest(delivery) : undefined,
    }),
  }),
  /** The bank keeps the reason's code. */
  kept: async ({ parts: [, replacement] = [], ...stored }): Promise<Block> => {
    const { hotlistReason } = stored as Block & { hotlistReason?: string };
    const reason = (await fetchHotlistReasons()).find(({ code }) => code === hotlistReason);
    return { ...stored, blockType: "HOTLIST", reason, replacement };
  },
  rows: ({ accountId, cardNo, blockType, reason, replacement }) => [
    { label: common.debitCards.accountNo, value: accountId },
    { label: common.debitCards.cardNumber, value: cardNo },
    { label: nls.common.blockType, value: nls.blockType[blockType] },
    { label: nls.common.reasonLabel, value: reason?.description },
    { heading: labels.replacementCard },
    { label: common.debitCards.deliveryLocation, value: replacement && addressLines(replacement.address) },
  ],
  send: (request) => together(() => [block(request), request.replacement && replaceDebitCard(request, request.replacement)]),
  confirmation: ({ parts: [blocked, replaced] }, { cardNo, blockType, reason, replacement }) => ({
    serviceNo: replacement ? undefined : blocked.serviceId,
    successMessage: blockType === "HOTLIST" ? { AUTO_AUTH: labels.hotlistconfirm } : undefined,
    confirmScreenDetails: [
      { label: common.debitCards.cardNumber, value: cardNo },
      { label: format(labels.srMessage, { txn: nls.header.blockCard }), value: replacement && blocked.serviceId },
      { label: format(labels.srMessage, { txn: labels.replacementCard }), value: replaced?.serviceId },
      blockType === "TEM"
        ? { label: nls.common.blockType, value: nls.blockType.TEM }
        : { label: nls.common.reasonLabel, value: reason?.description },
      { heading: labels.replacementCard },
      { label: common.debitCards.deliveryLocation, value: replacement && addressLines(replacement.address) },
    ],
  }),
});
