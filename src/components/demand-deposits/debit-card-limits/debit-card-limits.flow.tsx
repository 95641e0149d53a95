/*
 * Lets the user edit a card's limits and requests the new ones. The fetched limits are made
 * observable and the fields write straight into them, while the hints quote the limits as they
 * were read. For the request, the edited limits are copied into plain data, which the review shows
 * and the call sends. The limits must have loaded by then, as the request asserts that they are
 * there.
 */
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { format, joinTexts, withLabel } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import type { Row } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import type { DebitCard, DebitCardLimit, DebitCardLimits } from "@/records/debit-cards";
import { DebitCardHead } from "../debit-card-head";
import { nls as cardTexts } from "../debit-cards.texts";
import { fetchLimits, type LimitsRequest, updateLimits } from "./model";
import { nls } from "./texts";

const { limits: labels } = nls;

/**
 * Falls back to the code itself, so a type of limit without a text still gets a label.
 */
const typeName = (limitType: string) => (nls.limitTypes as Record<string, string>)[limitType] ?? limitType;
/**
 * A missing maximum gives a text of its own, so the hint isn't left without one.
 */
const most = (maximum?: Amount) => (maximum ? format(labels.maxLimit, { maxAmount: valueAsText(maximum) }) : labels.notValue);

/**
 * The reading takes the card as its argument, which it gets when the screen opens. MobX makes the
 * result observable at every depth, which the fields need because they change nested amounts and
 * counts.
 */
const initialValues = (card: DebitCard) => ({
  card,
  /** The limits that the form edits. */
  limits: reading(async (card: DebitCard) => observable(await fetchLimits(card))),
});

/** Makes numbers nullable, as a field can be empty while the user types. */
type Emptiable<Name extends string> = { [name in Name]: number | null };

/** Returns the hint for a field: the current limit and the maximum. */
const bounds = (current?: Amount, maximum?: Amount) =>
  joinTexts([current && withLabel(labels.currentLimit, valueAsText(current)), most(maximum)]);

/**
 * The casts let a field store null while it's empty, though the record's type says number. The
 * limit itself is edited, so nothing has to be copied back. A limit without a maximum has no upper
 * bound here, just the lower one of 0.
 */
const LimitFields = ({ limit, current }: { limit: DebitCardLimit; current?: DebitCardLimit }) => (
  <FieldRow>
    <AmountInput
      label={typeName(limit.limitType)}
      required
      currency={limit.amount.currency}
      min={0}
      max={limit.maxLimitAmount?.amount}
      help={bounds(current?.amount, limit.maxLimitAmount)}
      {...field(limit.amount as Emptiable<"amount">, "amount")}
    />
    <NumberField label={labels.NoOfTran} required {...field(limit as Emptiable<"count">, "count")} />
  </FieldRow>
);

interface Limits {
  heading: string;
  limits?: DebitCardLimit[];
  /** The current limits. */
  present?: DebitCardLimit[];
}

/**
 * Current limits are matched by type and not by position, so the two lists may differ in order. A
 * limit without a match merely lacks the current value in its hint. A missing or empty list shows
 * nothing, not even the heading.
 */
const Section = observer(({ heading, limits = [], present = [] }: Limits) =>
  limits.length ? (
    <FormSection heading={heading}>
      {limits.map((limit) => (
        <LimitFields key={limit.limitType} limit={limit} current={present.find(({ limitType }) => limitType === limit.limitType)} />
      ))}
    </FormSection>
  ) : null,
);

/**
 * The total is a single amount without a count, so it has its own field, shown only if the limits
 * include a total.
 */
const AllLimits = ({ limits, present }: { limits: DebitCardLimits; present?: DebitCardLimits }) => (
  <>
    <Section heading={labels.domesticLimit} limits={limits.debitCardLimit} present={present?.debitCardLimit} />
    <Section
      heading={labels.internationalLimit}
      limits={limits.debitCardInternationalLimit}
      present={present?.debitCardInternationalLimit}
    />
    {limits.totalAmountLimit && (
      <FormSection heading={labels.combinedLimit}>
        <AmountInput
          required
          currency={limits.totalAmountLimit.currency}
          min={0}
          max={limits.totalAmountMaxLimit?.amount}
          help={bounds(present?.totalAmountLimit, limits.totalAmountMaxLimit)}
          {...field(limits.totalAmountLimit as Emptiable<"amount">, "amount")}
        />
      </FormSection>
    )}
  </>
);

/**
 * Each limit gives an amount row and then a count row, so two limits make four rows. A missing
 * list makes none.
 */
const rowsOf = (limits: DebitCardLimit[] = []): Row[] =>
  limits.flatMap(({ limitType, amount, count }) => [
    { label: typeName(limitType), value: amount },
    { label: labels.NoOfTran, value: count },
  ]);

/** Requests new daily limits for a card, up to the bank's maximum. */
export default flow({
  heading: labels.dailyLimits,
  transactionName: labels.transactionName,
  banner: labels.reviewHead,
  buttons: { review: labels.updateLimits },
  initialValues,
  opened: ({ card, limits }) => limits.readOnce(card), // keeps the entries when the user comes back
  // The fields change the found limits, while the limits as read go along separately for the
  // hints.
  fields: ({ card, limits }) => (
    <>
      <DebitCardHead card={card} />
      <PendingServiceRequest types={["UPDATE_DEBIT_CARD_LIMIT"]} of={card.cardNo} />
      <Loaded reading={limits} needed>
        {(found) => <AllLimits limits={found} present={limits.asRead as DebitCardLimits} />}
      </Loaded>
    </>
  ),
  record: ({ limits }) => limits,
  request: ({ card: { accountId, cardNo }, limits }): LimitsRequest => {
    // Copies the observable limits into plain objects, so the request doesn't change if the user
    // edits the form again.
    const { branchId, branchName, debitCardLimit, debitCardInternationalLimit, totalAmountLimit, totalAmountMaxLimit } = toJS(
      limits.value!,
    );
    // The total and its maximum are sent together or not at all. A total of 900 without a maximum
    // leaves out both, and the review's total row then has no value.
    return {
      accountId,
      cardNo,
      branchId,
      branchName,
      debitCardLimit,
      debitCardInternationalLimit,
      ...(totalAmountLimit && totalAmountMaxLimit && { totalAmountLimit, totalAmountMaxLimit }),
    };
  },
  // Fetches the limits again instead of using the edited ones. The result has the request's field
  // names, so the same rows can show it.
  before: async ({ accountId, cardNo }) => ({ accountId, cardNo, ...(await fetchLimits({ accountId, cardNo })) }),
  rows: ({ cardNo, debitCardLimit, debitCardInternationalLimit, totalAmountLimit }) => [
    { label: cardTexts.debitCards.cardNumber, value: cardNo },
    { heading: labels.domesticLimit },
    ...rowsOf(debitCardLimit),
    { heading: labels.internationalLimit },
    ...rowsOf(debitCardInternationalLimit),
    { heading: labels.combinedLimit },
    { label: labels.combinedLimit, value: totalAmountLimit },
  ],
  send: updateLimits,
  // The text with the number is built only if there is a service ID, so it can't appear with a gap
  // in place of the number.
  confirmation: ({ serviceId }) => filed(serviceId, serviceId && format(labels.requestSubmitted, { srNo: serviceId })),
});
