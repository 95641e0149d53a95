/*
 * Asks for one income of an applicant and, for the first applicant only, for the next two paydays
 * and the habit on holidays. fetchPay fills the answers, including known, the incomes stored at
 * the bank, and choosing another source makes chooseSource replace the amount and frequency from
 * there. isNeeded decides whether the income fields are required, whether the step is optional and
 * whether anything is saved, so these can't disagree.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { dayOf, getDate } from "@/base-models/dates";
import { type AskingFinances, fetchTypes, mayEarnNothing } from "@/components/origination/finance";
import { income } from "@/components/origination/income-info/kind";
import { step } from "@/components/origination/step";
import { optionsOf } from "@/framework/elements/api/display/options";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import plain from "../income-info/income-info.screen";
import { asksPaydays, chooseSource, fetchPay, newPay, type Pay, savePay } from "./pay";
import { nls } from "./texts";

const { messages } = nls;

/**
 * Someone who may earn nothing still has to complete the income once a part of it is entered, or
 * if the bank has one stored. An amount of 0 doesn't count as entered, and neither do paydays.
 */
const isNeeded = (pay: Pay, about: AskingFinances): boolean =>
  !mayEarnNothing(about) || !!(pay.type || pay.amount || pay.frequency || pay.known.length);

/** Asks for an applicant's last pay and the next paydays. */
export default step({
  settings: { ...plain.rules.settings!, frequency: null as string | null },
  lists: { types: (about: AskingFinances) => fetchTypes(income, about), frequencies: () => enumeration("frequency") },
  initialValues: newPay,
  read: fetchPay,
  /** If a draft is resumed after the payday on which the loan was due, the payday has to be entered again. */
  isComplete: ({ amount, nextPayDate, secondPayDate, alternatePayDay }, about) =>
    !!amount && (!asksPaydays(about) || (dayOf(nextPayDate) >= getDate("ISO_DATE") && !!(secondPayDate && alternatePayDay))),
  optional: (pay, about) => !isNeeded(pay, about),
  // The second payday has to be later than the next one. The dates are compared as text, which
  // follows the calendar because the year comes first: after 2031-01-15, the same day is refused
  // and 2031-01-29 accepted.
  fields: (pay, about, { types, frequencies }) => (
    <FormSection>
      <SelectField
        label={nls.incomeSource}
        options={types}
        required={isNeeded(pay, about) && messages.incomeType}
        {...field(pay, "type", () => chooseSource(pay))}
      />
      <AmountInput
        label={nls.incomeEarned}
        currency={about.application.currency}
        required={isNeeded(pay, about)}
        {...field(pay, "amount")}
      />
      <SelectField
        label={nls.howOften}
        options={frequencies}
        required={isNeeded(pay, about) && messages.invalidFrequency}
        {...field(pay, "frequency")}
      />
      {asksPaydays(about) && (
        <>
          <DateField label={nls.nextPayDate} min={getDate()} required={messages.nextPayDate} {...field(pay, "nextPayDate")} />
          <DateField
            label={nls.secondPayDate}
            required={messages.secondPayDate}
            rule={(date) => date <= dayOf(pay.nextPayDate) && messages.invalidSecondPayDay}
            {...field(pay, "secondPayDate")}
          />
          <RadioField
            label={nls.ifPaydayHoliday}
            options={optionsOf(nls.holidays)}
            required={messages.alternatePayDay}
            {...field(pay, "alternatePayDay")}
          />
        </>
      )}
    </FormSection>
  ),
  // Returns without any request if no income is needed, so that no empty record is stored.
  // Otherwise the text of the chosen source is looked up, as savePay passes it on as the
  // description.
  save: async (pay, about) => {
    if (!isNeeded(pay, about)) return;
    const types = await fetchTypes(income, about);
    await savePay(pay, about, valueAsText(pay.type, { options: types }));
  },
  // Without a source, the first row says that there is no income. The amount is compared with
  // null, so that an amount of 0 is still shown.
  rows: (pay, { types, frequencies }, { application }) => [
    !pay.type && { label: income.texts.all, value: income.texts.none },
    { label: nls.incomeSource, value: pay.type, options: types },
    { label: nls.incomeEarned, value: pay.amount != null && { amount: pay.amount, currency: application.currency } },
    { label: nls.howOften, value: pay.frequency, options: frequencies },
    { label: nls.nextPayDate, value: pay.nextPayDate },
    { label: nls.secondPayDate, value: pay.secondPayDate },
    { label: nls.ifPaydayHoliday, value: pay.alternatePayDay, options: optionsOf(nls.holidays) },
  ],
});
