/*
 * Turns the description of a category into a complete step with its reading, fields, checks and
 * summary. Stored records come from `fetchFinances` and are edited one at a time in a RowsField.
 * Finishing a record runs `checkAmounts` and then `keepFinance`, which returns it with the ID that
 * later changes and deletion need. All parts share `about`: saving the first record of an
 * applicant without an employment sets `about.employment`, which removes the employment fields and
 * supplies the ID for the following requests.
 */
import { observer } from "mobx-react-lite";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { getDate } from "@/base-models/dates";
import { format, joinTexts } from "@/base-models/formatters";
import { tellUser } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { Readings } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as unstated } from "@/resources/nls/amount-input";
import { nls as origination } from "@/resources/nls/origination-generic";
import { coApplicant } from "./application";
import { nls as form } from "./application-form.texts";
import {
  type AskingFinances,
  deleteFinance,
  type Finance,
  type FinanceKind,
  type FinanceSettings,
  type Finances,
  fetchFinances,
  fetchTypes,
  keepFinance,
  mayEarnNothing,
  newFinance,
} from "./finance";
import { fetchJobTypes } from "./occupation-info/model";
import { nls as employments } from "./occupation-info/texts";
import { step } from "./step";

/**
 * Options for the select fields. Frequencies and currencies are empty, without a request, if the
 * category or the settings don't call for them.
 */
interface Lists {
  types: readonly Enumerated[];
  frequencies: readonly Enumerated[];
  currencies: readonly Enumerated[];
}

/**
 * `finance` is the record being edited. Which members it has follows from the names in `kind`.
 */
interface FieldsProps {
  kind: FinanceKind;
  finance: Finance;
  about: AskingFinances;
  lists: Readings<Lists>;
}

/** Compares without decimals, as the bank does. */
const exceeds = (amount: number, most: number | null) => most != null && Math.trunc(amount) > Math.trunc(most);

/** Shows an error and keeps the record open if the second amount is higher than the first. */
async function checkAmounts({ amounts: [first, second] }: FinanceKind, { settings }: AskingFinances, finance: Finance): Promise<void> {
  // There's nothing to compare if the second amount isn't asked for, as `keepFinance` then sends a
  // copy of the first. An empty second amount counts as 0 here and is also replaced by the first
  // on saving. With a first amount of 100, 100.90 passes and 101 doesn't.
  if (!second || !settings.second || !exceeds(finance[second.member].amount, finance[first.member].amount)) return;
  await tellUser(origination.common.error, second.above);
  // The rejection ends `keep` before `keepFinance` is called, so the record isn't sent.
  throw new FailedCall(0, undefined, undefined, "abort");
}

/**
 * With `follows`, leaving the first amount copies it to the second, but only while that is empty
 * or 0. After 52000 was copied, changing the first to 60000 leaves the second at 52000.
 */
const FinanceFields = observer(({ kind, finance, about: { settings }, lists }: FieldsProps) => {
  const { amounts, frequency, share, texts } = kind;
  const [first, second] = amounts;
  const whole = finance[first.member];
  // Both are objects with an amount and a currency. Only the first one's currency can be chosen;
  // the second field shows the same one, and `keepFinance` copies it on saving.
  const part = second && finance[second.member];
  // A share has to be above 0 and at most 100. The upper message is given 101 because it's worded
  // as "less than".
  return (
    <>
      <SelectField label={texts.type} options={lists.types} required={texts.missingType} hideIfEmpty {...field(finance, "type")} />
      <AmountInput
        label={first.label}
        currency={settings.foreign ? field(whole, "currency") : whole.currency}
        currencies={settings.foreign ? lists.currencies.value : undefined}
        required
        onLeave={() => second?.follows && !part.amount && Object.assign(part, { amount: whole.amount })}
        {...field(whole, "amount")}
      />
      {second && settings.second && (
        <AmountInput label={second.label} currency={whole.currency} keepAmount required={!second.follows} {...field(part, "amount")} />
      )}
      {frequency && !settings.frequency && (
        <SelectField
          label={frequency.label}
          options={lists.frequencies}
          required={frequency.missing}
          hideIfEmpty
          {...field(finance, frequency.member)}
        />
      )}
      {settings.shared && (
        <NumberField
          label={share.label}
          required={share.missing}
          rule={(percent) => (percent! <= 0 && format(share.above, { min: 0 })) || (percent! > 100 && format(share.below, { max: 101 }))}
          {...field(finance, share.member)}
        />
      )}
    </>
  );
});

/** Fields for an applicant's employment, if the bank doesn't know any. */
const EmploymentFields = observer(({ employment }: { employment: Finances["employment"] }) => {
  // Read here and not with the step's other lists, so this component requests the job types only
  // when an employment has to be entered.
  const types = useReading(fetchJobTypes);
  return (
    <>
      <SelectField
        label={employments.occupationType}
        options={types}
        required={employments.messages.occupationType}
        hideIfEmpty
        {...field(employment, "type")}
      />
      <DateField
        label={employments.startDate}
        max={getDate()}
        required={employments.messages.startDate}
        {...field(employment, "startDate")}
      />
    </>
  );
});

/**
 * Applies unless a category passes its own values; expenses, for example, pass null for
 * `describedAs` and are sent without a description. `second` and `frequency` matter only for
 * categories that define such a field.
 */
const usual: FinanceSettings = {
  most: 10,
  foreign: false,
  second: true,
  shared: true,
  frequency: null,
  describedAs: "financialParameterDescription",
};

/** Creates a step that asks for one category of financial details. Each record is saved at the bank as soon as it's valid. */
export const financialStep = (kind: FinanceKind, settings: Partial<FinanceSettings> = {}) => {
  const { amounts, frequency, share, texts, needed = false } = kind;
  // An amount of 0 counts as known and only a missing one doesn't. That's why `fetchFinances` sets
  // a customer's income of 0 to null.
  const isKnown = (finance: Finance) => finance[amounts[0].member].amount != null;
  const demanded = ({ employment }: AskingFinances) => employment?.demanded?.[kind.group] ?? [];
  // If the employment comes with demands, they alone decide, even when they don't mention this
  // category: demands for incomes only make expenses optional. `needed` counts only without them.
  const isNeeded = (about: AskingFinances) => (about.employment?.demanded ? demanded(about).length > 0 : needed && !mayEarnNothing(about));
  /** Returns an error with the mandatory types that are missing. Otherwise, the bank would refuse them only after all sections are done. */
  const lacking = (about: AskingFinances, entered: readonly Finance[]) => {
    // A type is missing if no record has it. With A and B demanded and only A entered, the error
    // names B; with no records, it names both. If nothing is missing, the result is false, which
    // the list's rule takes as no error.
    const types = demanded(about).filter(({ code }) => entered.every(({ type }) => type !== code));
    return types.length > 0 && format(form.stateAlso, { types: joinTexts(types.map(({ description }) => description)) });
  };
  const titleOf = (at: number) => (at ? texts.additional : texts.primary);
  return step({
    settings: { ...usual, ...settings },
    lists: {
      types: (about) => fetchTypes(kind, about),
      frequencies: async ({ settings }) => (frequency && !settings.frequency ? enumeration("frequency") : []),
      currencies: async ({ settings }) => (settings.foreign ? enumeration("currency") : []),
    },
    // The employment is kept beside the records because it's entered once and applies to all of
    // them.
    initialValues: (): Finances => ({ records: [], employment: { type: "", startDate: "" } }),
    read: (about) => fetchFinances(kind, about),
    // Another applicant's complete details can't be changed here. If mandatory types are missing, they count as incomplete, so that they
    // can be added.
    isComplete: ({ records }, about) => records.every(isKnown) && !(about.isAnothers?.() && lacking(about, records)),
    optional: (_, about) => !isNeeded(about),
    submitTitle: texts.submit,
    // `rule` judges the whole list and `keep` a single record, so a record can be saved while
    // another mandatory type is still missing.
    fields(finances, about, lists) {
      const { records, employment } = finances;
      const { most } = about.settings;
      // False for the first applicant and for the one that `coApplicant` returns, who see the
      // usual text for an empty list. For others, it's the category's own text, if it has one.
      const leftToThem = ![about.application.applicants[0], coApplicant(about.application)].includes(about.applicant) && texts.theirs;
      // Opens the first record without an amount: with amounts of 500 and null, that's index 1.
      // It's -1 if all amounts are known.
      const unknown = records.findIndex((finance) => !isKnown(finance));
      return (
        <FormSection help={texts.help}>
          <RowsField
            label={texts.all}
            hideLabel
            help={records.length >= most && format(texts.limit, { limit: most })}
            none={leftToThem || texts.none}
            add={records.length ? texts.another : texts.add}
            hints={texts.hints}
            min={isNeeded(about) ? 1 : 0}
            max={most}
            openIndex={isNeeded(about) && !records.length ? 0 : unknown}
            rule={(entered) => (!entered.every(isKnown) && unstated.amountValidation) || lacking(about, entered)}
            newRow={() => newFinance(kind, about)}
            keep={async (finance) => {
              // Has to come first, as `keepFinance` sends the record to the bank.
              await checkAmounts(kind, about, finance);
              // True only if the list was read and is empty. While it's still undefined, the
              // frequency is kept.
              const isUnasked = !about.settings.frequency && lists.frequencies.value?.length === 0;
              // The field is hidden if there are no frequencies, so the preset one, such as
              // MONTHLY, would be sent without the user having seen it. A copy is changed, not the
              // record in the form.
              const stated = frequency && isUnasked ? { ...finance, [frequency.member]: undefined } : finance;
              // `records` lets the lookup after a lost response skip known IDs. Otherwise, a
              // second rent of 7000 could be taken for the first.
              return keepFinance(kind, about, stated, valueAsText(finance.type, { options: lists.types.value }), employment, records);
            }}
            drop={(finance) => deleteFinance(kind, about, finance)}
            summary={(finance, at) => (
              <>
                <strong>{titleOf(at)}</strong>
                <br />
                {joinTexts([
                  valueAsText(finance.type, { options: labelsFrom(lists.types) }),
                  valueAsText(finance[amounts[0].member]),
                  frequency &&
                    !about.settings.frequency &&
                    valueAsText(finance[frequency.member], { options: labelsFrom(lists.frequencies) }),
                ])}
              </>
            )}
            {...field(finances, "records")}
          >
            {(finance) => (
              <>
                {!about.employment && <EmploymentFields employment={employment} />}
                <FinanceFields kind={kind} finance={finance} about={about} lists={lists} />
              </>
            )}
          </RowsField>
        </FormSection>
      );
    },
    // The summary follows the same settings as the fields, so a second amount, frequency or share
    // that wasn't asked for is left out. The first amount is always listed.
    rows: ({ records }, { types, frequencies }, { settings }) => [
      !records.length && { label: texts.all, value: texts.none },
      ...records.flatMap((finance, at) => [
        { heading: titleOf(at) },
        { label: texts.type, value: finance.type, options: types },
        ...amounts.flatMap((amount, place) =>
          amount && (!place || settings.second) ? [{ label: amount.label, value: finance[amount.member] }] : [],
        ),
        frequency && !settings.frequency && { label: frequency.label, value: finance[frequency.member], options: frequencies },
        settings.shared && { label: share.label, value: finance[share.member] },
      ]),
    ],
  });
};
