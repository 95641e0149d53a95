/*
 * Lets a customer request a new credit limit, a new cash limit or both for one card. The entered
 * amounts start as null; `request` turns those that were filled in into amounts in the card's
 * currency, and `updateLimits` sends them. `record` and `before` read the card's present limits
 * from the bank again. `kinds` ties the two type codes to their labels, and the fields, the review
 * rows and the totals are built from it.
 */
import { observer } from "mobx-react-lite";
import { formatCurrency, joinTexts } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { HideSubmit } from "@/framework/elements/api/calls/loaded";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { AnyOf } from "@/framework/elements/api/fields/any-of";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import {
  type CreditCard,
  type CreditCardLimit,
  type CreditCardRequest,
  cardLimitOf,
  fetchCreditCard,
  isActiveCard,
} from "@/records/credit-cards";
import { nls as links } from "../card-links.texts";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { nls } from "./texts";

const { cardLimit: labels } = nls;

const kinds = [
  { type: "CR", current: labels.currentCreditLimit, next: labels.newCreditLimit },
  { type: "CA", current: labels.currentCashLimit, next: labels.newCashLimit },
] as const;

/** The new limits. Those that don't change are missing. */
type NewLimits = { creditCardId: Identifier } & { [type in CreditCardLimit["type"]]?: Amount };

/**
 * The card's id goes into the address and is taken out of the body, which then holds just the
 * limits that change.
 */
const updateLimits = ({ creditCardId, ...limits }: NewLimits): Promise<CreditCardRequest> =>
  baseService.update({ url: "accounts/cards/credit/{creditCardId}/limit", body: limits }, { creditCardId: creditCardId.value });

const initialValues = (_: CardParams) => ({ card: null as CreditCard | null, CR: null as number | null, CA: null as number | null });

const limitTotals = (card: Pick<CreditCard, "limits">) => kinds.map(({ type }) => cardLimitOf(card, type)?.total);

type Entered = ReturnType<typeof initialValues>;

const LimitFields = observer(({ entered }: { entered: Entered }) => {
  const { card } = entered;
  if (card && !card.limits.length) return <HideSubmit />; // they couldn't be read, so there is nothing to change
  return (
    card &&
    kinds.map(({ type, current, next }) => {
      const limit = cardLimitOf(card, type);
      // The cash limit is a part of the credit limit.
      const maximum = type === "CA" ? (entered.CR ?? cardLimitOf(card, "CR")?.total.amount) : undefined;
      // A limit that the card doesn't have gets no fields. With a present cash limit of 40,000,
      // entering 30,000 as the new credit limit makes `maximum` 30,000 and so the cash field
      // required.
      return (
        limit && [
          <ReadOnly key={current} label={current} value={limit.total} />,
          <AmountInput
            key={next}
            label={next}
            required={maximum !== undefined && limit.total.amount > maximum} // the cash limit has to be lowered with the credit limit
            currency={card.cardCurrency}
            max={maximum}
            help={maximum !== undefined && `${labels.cannotExceed} ${formatCurrency(maximum, card.cardCurrency)}`}
            {...field(entered, type)}
          />,
        ]
      );
    })
  );
});

/** Requests new limits for a card. */
export default flow({
  heading: labels.cardHeading,
  transactionName: labels.transactionName,
  buttons: { confirm: links.card.confirm },
  initialValues,
  // Choosing another card empties both amounts, as they were entered against the previous card's
  // limits and currency.
  fields: (entered, { id }) => (
    <FormSection>
      <CreditCardInput
        keep={isActiveCard}
        once="UPDATE_CARD_LIMIT"
        preselected={id}
        {...field(entered, "card", () => Object.assign(entered, { CR: null, CA: null }))}
      />
      <AnyOf missing={labels.atLeastOne}>
        <LimitFields entered={entered} />
      </AnyOf>
    </FormSection>
  ),
  // Both lists follow the order of `kinds`, so equal positions hold the same type of limit.
  record: ({ card }) => card && { value: limitTotals(card), refetch: async () => limitTotals(await fetchCreditCard(card.id.value)) },
  // The comparison with null keeps an entered 0 in the request; a plain truth test would drop it.
  request: ({ card, CR, CA }): NewLimits => ({
    creditCardId: card!.id,
    ...(CR != null && { CR: { amount: CR, currency: card!.cardCurrency } }),
    ...(CA != null && { CA: { amount: CA, currency: card!.cardCurrency } }),
  }),
  // Returns the present limits in the shape of the request, so they can be matched with the new
  // ones by name. A limit that isn't changed stays undefined.
  async before({ creditCardId, CR, CA }) {
    const card = await fetchCreditCard(creditCardId.value);
    return {
      creditCardId,
      CR: CR && cardLimitOf(card, "CR")?.total,
      CA: CA && cardLimitOf(card, "CA")?.total,
    };
  },
  rows: (request) => [
    { label: links.card.cardNumber, value: request.creditCardId },
    ...kinds.map(({ type, next }) => ({ label: next, value: request[type] })),
  ],
  send: updateLimits,
  // With a `serviceID`, the message says that the request was submitted. Without one, it names the
  // limits that were sent, which gives two sentences if both were.
  confirmation: ({ serviceID }, { CR, CA }) =>
    filed(serviceID, serviceID ? labels.transactionMessage : joinTexts([CR && labels.creditUpdated, CA && labels.cashUpdated], " ")),
});
