/*
 * Blocks a card for good and can order its replacement in the same go. `request` turns the entries
 * into a Block, and its optional `replacement` then decides the banner, the rows and whether a
 * second call follows. The status is changed first; afterwards.send() then orders the new card and
 * stores the answer on the first one, where `confirmation` finds it. If the second call fails, the
 * card is blocked all the same, and the confirmation offers the screen for ordering a replacement
 * later.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import {
  type CardStatusChange,
  type CreditCard,
  type CreditCardRecord,
  type CreditCardRequest,
  fetchCreditCard,
  updateCardStatus,
} from "@/records/credit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { nls as replacing } from "@/resources/nls/card-replacement";
import { nls as addOn } from "../add-on-card/texts";
import { nls as links } from "../card-links.texts";
import { cardReasons } from "../card-reasons";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { replaceCard } from "./replace-card.flow";
import { nls } from "./texts";

const { blockCard: labels } = nls;

/**
 * The keys of these labels double as reason codes. "O" is the one for which the form asks for a
 * description, so the same code is tested again in `fields` and in `request`.
 */
const { L, S, F, D, COWN, COTH, O } = labels;
const fetchHotlistReasons = () => cardReasons("cardHotlistReasons", { L, S, F, D, COWN, COTH, O }, "O");

/**
 * Combines what two calls need. `send` takes the replacement out before it changes the status, and
 * afterwards.send() passes it on separately.
 */
interface Block extends CardStatusChange {
  creditCardId: Identifier;
  /** Delivery details of a replacement card, if the customer wants one. */
  replacement?: DeliveryRequest;
}

/**
 * The answer to the block, to which the answer to the replacement order is added later. `replaced`
 * stays undefined if no replacement was ordered.
 */
type Blocked = CreditCardRequest & { replaced?: CreditCardRequest };

/**
 * The delivery details exist from the start, even if the customer never asks for a new card.
 * `request` uses them only after OPTION_YES.
 */
const initialValues = (_: CardParams) => ({
  card: null as CreditCard | null,
  reason: "",
  reasonDesc: "",
  replaceConfirmationType: "" as "OPTION_YES" | "OPTION_NO" | "",
  delivery: newDelivery(),
});

/** Says which card will be blocked. Customers who only want to end the contract find a link to the cancellation. */
const About = observer(({ entered }: { entered: ReturnType<typeof initialValues> }) => {
  const { card } = entered;
  // Undefined without a card or without a label for its product. In the second case the question
  // below names the card by its displayed id.
  const kind = card?.cardProduct && links.creditCardType[card.cardProduct];
  return (
    <div>
      {card && (
        <p>
          {[labels.verifyMessage, kind ?? card.id.displayValue].join(" ")}
          {labels.questionMark}
        </p>
      )}
      <ScreenLink to="cancellation" params={{ id: card?.id }}>
        {labels.notNeeded}
      </ScreenLink>
    </div>
  );
});

/** Blocks a card permanently and, if the customer wants, orders a replacement. */
export default flow({
  transactionName: labels.cardHeading,
  isCancelling: true,
  buttons: { review: labels.continue, confirm: links.card.confirm },
  lists: { reasons: fetchHotlistReasons },
  initialValues,
  // Only cards with the status ACT or IAT are offered, so one that is already blocked or closed
  // can't be chosen. The field for the description exists only while the reason is "O".
  fields: (entered, { id }, { reasons }) => (
    <>
      <p>{labels.final}</p>
      <FormSection help={labels.blockMsg}>
        <CreditCardInput
          keep={({ cardStatus }) => cardStatus === "ACT" || cardStatus === "IAT"}
          detailsOptional
          preselected={id ?? "only"}
          {...field(entered, "card")}
        />
        <SelectField label={labels.reason} required={labels.reason2} describes options={reasons} {...field(entered, "reason")} />
        {entered.reason === "O" && (
          <TextField label={labels.specifyReason} required validator="COMMENTS" maxLength={80} {...field(entered, "reasonDesc")} />
        )}
        <About entered={entered} />
      </FormSection>
      <FormSection heading={labels.replacementCard}>
        <YesNo label={labels.addressMsg} required={false} yes="OPTION_YES" no="OPTION_NO" {...field(entered, "replaceConfirmationType")}>
          <p>{labels.replacementQuery}</p>
          <DeliveryLocation delivery={entered.delivery} />
        </YesNo>
      </FormSection>
    </>
  ),
  request({ card, reason, reasonDesc, replaceConfirmationType, delivery }): Block {
    // An unset reason becomes undefined instead of an empty code. The reason is tested again
    // because a description typed for "O" stays among the entries when another reason is chosen:
    // "L" then yields just { hotlistReason: "L" }.
    const statusUpdateReason = { hotlistReason: reason || undefined, ...(reason === "O" && { reasonDesc }) };
    // False unless the customer wants a new card. Spreading false adds nothing, so the request
    // then has no `replacement` at all, and the later steps can simply test for it.
    const replacement = replaceConfirmationType === "OPTION_YES" && { replacement: deliveryRequest(delivery) };
    return { creditCardId: card!.id, statusType: "HTL", statusUpdateReason, ...replacement };
  },
  // Provides the ownerName that `rows` shows as the name on the new card. The card chosen in the
  // form already has it; the record is fetched only if there are no entries or no card among them.
  reviewData: async ({ creditCardId }, entered): Promise<CreditCardRecord> => entered?.card ?? (await fetchCreditCard(creditCardId.value)),
  banner: ({ replacement }) => (replacement ? labels.reviewReplaceHeading : labels.reviewHeading),
  // Without a replacement, the name and the delivery address are undefined, and the action is
  // plainly the block. The default for statusUpdateReason lets its fields be read even if the
  // request has none.
  rows: ({ creditCardId, statusUpdateReason = {}, replacement }, { ownerName, reasons }) => [
    { label: links.card.cardNumber, value: creditCardId },
    { label: labels.action, value: replacement ? format(labels.replace, { action: labels.block }) : labels.block },
    { label: labels.reason, value: statusUpdateReason.hotlistReason, options: reasons },
    { label: labels.specifyReason, value: statusUpdateReason.reasonDesc },
    { heading: labels.replacementCard },
    { label: addOn.addonCard.nameOnCard, value: replacement && ownerName },
    { label: links.card.deliveryLocation, value: replacement && addressLines(replacement.address) },
  ],
  send: ({ replacement: _, ...block }): Promise<Blocked> => updateCardStatus(block),
  afterwards: {
    ...replacing.replacement,
    // Needs the answer to the block, as it writes onto that object. `replaced` is set only after
    // replaceCard() has succeeded; if that call fails, it stays undefined, and `confirmation` can
    // tell that the new card is still to be ordered.
    async send(blocked, { creditCardId, replacement }) {
      if (replacement) blocked.replaced = await replaceCard(creditCardId, replacement, replacing.replacement.name);
      return blocked.replaced;
    },
  },
  // A plain block shows one service number. With a replacement, the two requests have numbers of
  // their own and are listed separately. If `replaced` is missing, its number and the address stay
  // empty, and a button for ordering the card again appears.
  confirmation: ({ serviceID, replaced }, { creditCardId, replacement }) => ({
    successMessage: { AUTO_AUTH: labels.blockMessage },
    ...(replacement
      ? {
          confirmScreenDetails: [
            { label: links.card.cardNumber, value: creditCardId },
            { label: format(labels.srMessage, { txn: labels.cardHeading }), value: serviceID, result: true },
            { label: format(labels.srMessage, { txn: labels.replacementCard }), value: replaced?.serviceID, result: true },
            { label: links.card.deliveryLocation, value: replaced && addressLines(replacement.address) },
          ],
          actions: [
            !replaced && {
              label: labels.replacementCard,
              main: true,
              opens: "replace-card",
              // Hands over the id so that the blocked card is preselected in the other form and
              // the customer needn't look for it.
              onClick: ({ dashboard }): Promise<void> => dashboard.loadComponent("replace-card", { id: creditCardId }),
            },
          ],
        }
      : { serviceNo: serviceID }),
  }),
});
