import { format } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { nls as product } from "@/components/demand-deposits/debit-card-hotlisting/texts";
import { notYet, statusName } from "@/components/demand-deposits/debit-cards";
import { nls as cardTexts } from "@/components/demand-deposits/debit-cards.texts";
import { orderAgain } from "@/components/demand-deposits/order-again";
import { ReplacementChoice } from "@/components/demand-deposits/replacement-choice";
import { accountDetails } from "@/framework/elements/api/confirm-screen/follow-ups";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type DebitCardStatus, type FiledCardRequest, isUsableDebitCard, replaceDebitCard } from "@/records/debit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { nls as replacing } from "@/resources/nls/card-replacement";
import { type BankCard, cardKey, type OfDebitCard } from "../bank-cards";
import { nls as common } from "../bank-cards.texts";
import { BlockReason, fetchReasons, type Reason, reasonOf, reasonRows } from "../block-reason";
import { CardChoice } from "../card-choice";
import { nls } from "./texts";

const { hotlisting: labels, notes } = nls;

interface Hotlisting extends Partial<Reason> {
  cardNo: Identifier;
  /** Delivery details of the replacement card, if the customer wants one. */
  replacement?: DeliveryRequest;
  accountId?: Identifier;
}

const hotlistRequest = ({ cardNo, reason, reasonDesc }: Hotlisting): Promise<FiledCardRequest> =>
  baseService.add({
    url: "brimoradebitCards/hotlist",
    version: "cz/v1",
    dedupeKey: [cardNo.value],
    body: { cardNo: cardNo.value, reason: reason ?? null, reasonDesc: reasonDesc ?? null },
  });

/** If the form is opened for a card, its status is known. */
type Of = OfDebitCard & { cardStatus?: DebitCardStatus };

/** True if the form was opened by a card's "Block Card" and the chosen card still works. The user might think that it's already blocked. */
const isToBeBlocked = ({ of: { cardStatus }, card }: { of: Of; card: BankCard | null }) =>
  cardStatus && isUsableDebitCard(card ?? { cardStatus });

/** Blocks a card permanently and, if the customer wants, orders a replacement. */
export default flow({
  heading: nls.header.commonHeader,
  transactionName: labels.transactionName,
  banner: labels.reviewHead,
  buttons: { confirm: cardTexts.buttons.confirm },
  initialValues: (of: Of) => ({
    of,
    card: null as BankCard | null,
    reason: "",
    reasonDesc: "",
    replaceConfirmationType: "" as "OPTION_YES" | "OPTION_NO" | "",
    delivery: newDelivery(),
  }),
  fields: (entered) => (
    <>
      {isToBeBlocked(entered) && <p>{notYet()}</p>}
      <Disclaimer>
        {Object.values(notes).map((note) => (
          <div key={note}>{note}</div>
        ))}
      </Disclaimer>
      <FormSection>
        <CardChoice entered={entered} of={entered.of} keep={({ cardStatus }) => cardStatus !== "HOTLISTED"} />
        <BlockReason entered={entered} />
      </FormSection>
      <FormSection heading={labels.replacementCard}>
        <ReplacementChoice entered={entered} texts={labels} />
      </FormSection>
    </>
  ),
  request({ card, replaceConfirmationType, delivery, ...reason }): Hotlisting {
    const replacement = replaceConfirmationType === "OPTION_YES" && { accountId: card!.accountId, replacement: deliveryRequest(delivery) };
    return { cardNo: cardKey(card!), ...reasonOf(reason), ...replacement };
  },
  lists: { reasons: fetchReasons },
  rows: ({ cardNo, replacement, accountId: _, ...reason }, { reasons }) => [
    { label: common.cardNum, value: cardNo },
    { label: nls.common.blockType, value: product.blockType.HOTLIST },
    ...reasonRows(reason, reasons),
    { heading: labels.replacementCard },
    { label: cardTexts.debitCards.deliveryLocation, value: replacement && addressLines(replacement.address) },
  ],
  followUps: [accountDetails],
  send: (block): Promise<FiledCardRequest & { replaced?: FiledCardRequest }> => hotlistRequest(block),
  afterwards: {
    ...replacing.replacement,
    async send(blocked, { accountId, cardNo, replacement }) {
      if (accountId && replacement)
        blocked.replaced = await replaceDebitCard({ accountId, cardNo }, replacement, { secondCall: replacing.replacement.name });
      return blocked.replaced;
    },
  },
  confirmation: ({ serviceId, replaced }, { accountId, cardNo, replacement }) => ({
    successMessage: labels.hotlistconfirm,
    serviceNo: replacement ? undefined : serviceId,
    confirmScreenDetails: [
      { label: format(labels.srMessage, { txn: labels.blockCard }), value: replacement && serviceId, result: true },
      { label: format(labels.srMessage, { txn: labels.replacementCard }), value: replaced?.serviceId, result: true },
      { label: labels.replacementCard, value: replaced && labels.newCard },
      { label: cardTexts.debitCards.deliveryLocation, value: replaced && addressLines(replacement!.address) },
      { label: labels.cardNo, value: cardNo },
      { label: common.currentStatus, value: statusName("HOTLISTED") },
    ],
    actions: [accountId && !replaced && orderAgain({ accountId, cardNo })],
  }),
});
