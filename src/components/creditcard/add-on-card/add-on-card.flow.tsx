/*
 * Collects the primary card, the relationship, the name, the limits and the delivery for an add-on
 * card, and sends them as a supplementary card of the primary one. The form's state lives in one
 * object made by start, which the field components observe and change. The chosen card governs the
 * limits: it sets their currency and maximum and decides whether they are shown. The request is
 * built from that state, and the review rows are built from the request, so the user confirms what
 * is sent.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format, formatCurrency } from "@/base-models/formatters";
import { asOnCard } from "@/base-models/plain-text";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { reworded } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type CreditCard, type CreditCardLimit, cardLimitOf, isActiveCard, isPrimaryCard } from "@/records/credit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { nls as links } from "../card-links.texts";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { nls } from "./texts";

const { addonCard: labels } = nls;

const { FATHER, MOTHER, SON, DAUGHTER, SPOUSE } = labels;
/**
 * Gives the bank's relationship codes the wording of this form. The keys have to equal the codes.
 */
const relationships = reworded({ FATHER, MOTHER, SON, DAUGHTER, SPOUSE });
const fetchRelationshipList = async () => relationships(await enumeration("relationshipType"));

interface AddOnRequest extends DeliveryRequest {
  creditCardId: Identifier;
  relationship: string;
  /**
   * The name after asOnCard, which may differ from what was typed.
   */
  nameOnCard: string;
  /** Like the cash limit, missing if the bank returned none for the primary card. */
  creditLimit?: Amount;
  cashLimit?: Amount;
}

/**
 * The card's ID goes into the address and is taken out of the body. The name is the dedupeKey, so
 * requests for different names have different keys.
 */
const addCard = ({ creditCardId, ...request }: AddOnRequest): Promise<Answer<{ serviceID?: string }>> =>
  baseService.add(
    { url: "accounts/cards/credit/{creditCardId}/supplementary", dedupeKey: [request.nameOnCard], body: request },
    { creditCardId: creditCardId.value },
  );

/**
 * Null amounts mean that nothing was entered, which the request tells apart from 0.
 */
const start = () => ({
  card: null as CreditCard | null,
  relationship: "",
  nameOnCard: "",
  credit: null as number | null,
  cash: null as number | null,
  delivery: newDelivery(),
});

/**
 * The field for the new card's credit or cash limit. It can't exceed that of the primary card, and the cash limit can't exceed the new
 * card's credit limit. Hidden if the primary card has other limits, but not this one.
 */
const LimitField = observer((props: { entered: ReturnType<typeof start>; type: CreditCardLimit["type"] }) => {
  const { entered, type } = props;
  const { card } = entered;
  const total = card ? cardLimitOf(card, type)?.total : undefined;
  // Without a card, or with one that lists no limits at all, the field still appears, but has no
  // maximum. A hidden field leaves its amount at null, so the request omits that limit.
  if (card?.limits.length && !total) return null;
  // If the primary card's cash limit is 50,000 and the credit entered is 20,000, the cash maximum
  // is 20,000. With no credit entered, or 0, the fallback makes it 50,000. For the credit limit,
  // the maximum is simply the primary card's total.
  const maximum = total && Math.min(total.amount, (type === "CA" && entered.credit) || total.amount);
  return (
    <AmountInput
      label={type === "CR" ? labels.reqCreditLimit : labels.reqCashLimit}
      required
      currency={card?.cardCurrency ?? ""}
      max={maximum}
      help={total && format(labels.cannotExceed, { currency: formatCurrency(maximum!, total.currency) })}
      {...field(entered, type === "CR" ? "credit" : "cash")}
    />
  );
});

/**
 * A component of its own because useReading is a hook and has to run inside one.
 */
const Relationship = observer(({ entered }: { entered: ReturnType<typeof start> }) => {
  const found = useReading(fetchRelationshipList);
  return <SelectField label={labels.cardfor} required={labels.cardforSelect} options={found} {...field(entered, "relationship")} />;
});

/** Requests an add-on card, whose transactions are part of the primary card's bill. */
export default flow({
  heading: labels.cardHeading,
  transactionName: labels.addOnConfirm,
  banner: labels.reviewHeading,
  buttons: { review: labels.apply, confirm: links.card.confirm },
  initialValues: (_: CardParams) => start(),
  // Choosing another card resets both amounts, since they were entered against the previous card's
  // limits and currency. The cash field follows the credit field, whose amount lowers its maximum.
  fields: (entered, { id }) => (
    <>
      <FormSection>
        <CreditCardInput
          keep={(card) => isActiveCard(card) && isPrimaryCard(card)}
          once="CREDIT_CARD_SUPPLIMENTARY"
          preselected={id}
          {...field(entered, "card", () => Object.assign(entered, { credit: null, cash: null }))}
        />
        <Relationship entered={entered} />
        <TextField label={labels.nameOnCard} required validator="NAME_ON_CARD" maxLength={26} {...field(entered, "nameOnCard")} />
        <LimitField entered={entered} type="CR" />
        <LimitField entered={entered} type="CA" />
      </FormSection>
      <FormSection>
        <DeliveryLocation delivery={entered.delivery} />
      </FormSection>
    </>
  ),
  // Relies on a card having been chosen. The comparison with null leaves out limits that weren't
  // entered, yet keeps an amount of 0, which a plain truth test would drop. Both limits are in the
  // primary card's currency.
  request: ({ card, relationship, nameOnCard, credit, cash, delivery }): AddOnRequest => ({
    creditCardId: card!.id,
    relationship,
    nameOnCard: asOnCard(nameOnCard),
    ...(credit != null && { creditLimit: { amount: credit, currency: card!.cardCurrency } }),
    ...(cash != null && { cashLimit: { amount: cash, currency: card!.cardCurrency } }),
    ...deliveryRequest(delivery),
  }),
  // The request holds only the code of the relationship, so the review needs the list again to
  // show its wording.
  reviewData: async () => ({ holders: await unlessLate(fetchRelationshipList) }),
  // A limit that the request leaves out reaches its row as undefined.
  rows: ({ creditCardId, relationship, nameOnCard, creditLimit, cashLimit, address }, { holders }) => [
    { label: links.card.cardNumber, value: creditCardId },
    { label: labels.cardfor, value: relationship, options: holders },
    { label: labels.nameOnCard, value: nameOnCard },
    { label: labels.newCreditLimit, value: creditLimit },
    { label: labels.newCashLimit, value: cashLimit },
    { label: links.card.deliveryLocation, value: addressLines(address) },
  ],
  send: addCard,
  confirmation: ({ serviceID }) => filed(serviceID, labels.transactionMessage),
});
