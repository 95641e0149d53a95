/*
 * Defines how a limit is entered, reviewed and sent. The entries live in one observable from
 * newLimit, and its limitType picks the group in figures that is shown below the common fields.
 * Choosing another type runs beginAnew, which clears everything but the type. definitionOf then
 * builds the limit from the entries, and the review's rows and createLimit work with that result.
 */
import { bidi, withLabel } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput, listedFault } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { createLimit, fetchLimitDetails } from "../definitions";
import { nls } from "../financial-limits.texts";
import { durationText, frequencies, kindNames, kinds, limitRows } from "../limit-rows";
import { CurrencyField } from "./currency-field";
import { beginAnew, chain, definitionOf, endsBeforeStart, limitEnd, type NewLimit, newLimit, nextSlot, type Slot } from "./new-limit";

const { limit: texts, common, info } = nls;

/** The fields for each type of limit. */
const figures = {
  // The maximum must be greater than the minimum, not equal to it: with a minimum of 100, a
  // maximum of 100 is refused because 100 <= 100, while 100.01 passes. An empty minimum counts as
  // 0, so a maximum of 0 is refused as well.
  TXN: (limit: NewLimit) => (
    <>
      <AmountInput label={texts.minAmount} required min={0} currency={limit.currency} keepAmount {...field(limit, "least")} />
      <AmountInput
        label={texts.maxAmount}
        required
        currency={limit.currency}
        keepAmount
        rule={(most) => most! <= (limit.least ?? 0) && common.invalidAmountMsg}
        {...field(limit, "most")}
      />
    </>
  ),
  // The frequency needs no check for being empty, since a new limit starts with "DAILY". The count
  // starts at 1, so a limit that permits no payment at all can't be entered this way.
  PER: (limit: NewLimit) => (
    <>
      <RadioField label={texts.frequency} options={frequencies} {...field(limit, "frequency")} />
      <AmountInput label={texts.cumuAmount} required currency={limit.currency} keepAmount {...field(limit, "total")} />
      <NumberField label={texts.maxTransactions} required min={1} invalid={texts.countValidationMessage} {...field(limit, "count")} />
    </>
  ),
  // The start of a period is shown as text because it is derived: nextSlot sets it for a new row,
  // and chain sets all of them again when the list changes. That is what keeps the periods free of
  // gaps. The first row is open from the outset only while the list is empty.
  DUR: (limit: NewLimit) => (
    <RowsField<Slot>
      label={nls.limitType.coolingPeriod}
      required={common.invalidEntryMsg}
      add={texts.timePeriod}
      newRow={() => nextSlot(limit)}
      openIndex={limit.slots.length ? -1 : 0}
      summary={(slot) =>
        withLabel(
          bidi`${durationText(slot.start)} – ${durationText(limitEnd(slot))}`,
          valueAsText({ amount: slot.amount ?? 0, currency: limit.currency }),
        )
      }
      rule={(slots) => {
        const amounts = slots.map(({ amount }) => amount);
        // The times are checked again for the whole list, because a change to one period moves the
        // start of the next. If a period ends at 8 hours and the one before it is changed to end
        // at 10, then 480 <= 600 minutes marks it as invalid. The amounts are checked only once
        // all the times are in order.
        return slots.some(endsBeforeStart) ? common.invalidTimeMsg : listedFault(texts.amount, amounts, limit.currency);
      }}
      {...field(limit, "slots", () => chain(limit))}
    >
      {(slot) => (
        <>
          <p>{withLabel(texts.fromTime, durationText(slot.start))}</p>
          <NumberField label={texts.days} required {...field(slot, "days")} />
          <NumberField label={texts.hours} required max={23} {...field(slot, "hours")} />
          <NumberField
            label={texts.minutes}
            required
            max={59}
            rule={() => endsBeforeStart(slot) && common.invalidTimeMsg}
            {...field(slot, "minutes")}
          />
          <AmountInput label={texts.amount} required min={0} currency={limit.currency} keepAmount {...field(slot, "amount")} />
        </>
      )}
    </RowsField>
  ),
};

export default flow({
  transactionName: ({ limitType }) => kindNames[limitType],
  heading: info.createHeader,
  banner: common.addReviewHeaderMsg,
  initialValues: newLimit,
  // The figures stay hidden until a currency is chosen, because their amount fields depend on it.
  // Choosing another type clears the currency and so hides them again.
  fields: (limit) => (
    <>
      <PageSection>
        <p>{info.createMessage}</p>
        <ul>
          {[info.transaction, info.cummulative, info.coolingPeriod].map((kind) => (
            <li key={kind}>{kind}</li>
          ))}
        </ul>
        <p>{info.createEnd}</p>
      </PageSection>
      <FormSection>
        <RadioField label={texts.LimitType} options={kinds} {...field(limit, "limitType", () => beginAnew(limit))} />
        <TextField label={texts.LimitName} required maxLength={50} {...field(limit, "limitName")} />
        <TextField label={texts.limitDescription} required maxLength={100} {...field(limit, "limitDescription")} />
        <CurrencyField {...field(limit, "currency")} />
      </FormSection>
      {limit.currency && <FormSection heading={kindNames[limit.limitType]}>{figures[limit.limitType](limit)}</FormSection>}
    </>
  ),
  request: definitionOf,
  /** The review also serves deletions. Only then does the limit have an ID, by which it's loaded. */
  before: ({ limitId }) => !!limitId && fetchLimitDetails(limitId),
  rows: limitRows,
  send: createLimit,
  messages: { AUTO_AUTH: common.SUCCESSFUL },
});
