/*
 * Shows the fields of a forex deal and turns the entries into what the bank is asked for.
 * DealFields binds its inputs to the entered deal, so choosing a forward reveals the period, and
 * choosing a custom period reveals the date. wantedOf later reads the same object and works out
 * the validity in days.
 */
import { observer } from "mobx-react-lite";
import { dayFromToday, daysUntil, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchForexPairs, pairOf, type WantedDeal } from "@/records/forex-deals";
import { nls } from "../forex-deal.texts";
import { nls as dealTexts } from "../forex-deals.texts";

const texts = nls.forexDeal;

/** The periods that can be chosen, in days. */
const periods = { DAY: 1, WEEK: 7, FORTNIGHT: 15, MONTH: 30, QUARTER: 90, SIX_MONTHS: 180, YEAR: 365 };

/**
 * Holds the entries while they may still be incomplete: the amount is null, and the pair, period
 * and date are empty, until the user fills them in. A period or date can stay here after the user
 * switches to a choice that hides it.
 */
export interface EnteredDeal {
  /**
   * Both currency codes joined by a hyphen, such as "USD-INR".
   */
  pair: string;
  rateType: WantedDeal["rateType"];
  amount: number | null;
  dealPatternType: WantedDeal["dealPatternType"];
  period: keyof typeof periods | "CUSTOM" | "";
  until: string;
}

/**
 * Must only be called once the required fields are filled in, because the amount and the period
 * are asserted rather than checked. "USD-INR" with "F" and MONTH gives currency1 "USD", currency2
 * "INR" and validity 30.
 */
export function wantedOf({ pair, rateType, amount, dealPatternType, period, until }: EnteredDeal): WantedDeal {
  // An empty pair splits into a single empty string, so the default is what keeps currency2 from
  // being undefined.
  const [currency1 = "", currency2 = ""] = pair.split("-");
  const deal = { currency1, currency2, rateType, dealPatternType, amount: amount! };
  // The result has no validity here, even if a period was chosen before the user switched the type
  // back.
  if (dealPatternType === "S") return deal;
  // The date counts only for a custom period; one left over from an earlier choice is ignored.
  return { ...deal, validity: period === "CUSTOM" ? daysUntil(until) : periods[period as keyof typeof periods] };
}

/** Returns the currency of a deal's amount. */
const currencyOf = (pair: string) => pair.slice(0, 3);

/**
 * Only pairs with status "A" can be chosen. The amount is in the first currency of the pair. A
 * custom date must be 1 to 365 days from today, the same span as from the shortest to the longest
 * fixed period.
 */
export const DealFields = observer(({ deal }: { deal: EnteredDeal }) => {
  const pairs = useReading(fetchForexPairs);
  return (
    <>
      <FormSection heading={texts.currencyDetails}>
        <SelectField
          label={texts.currencyCombination}
          required
          placeholder={texts.pleaseSelect}
          options={optionsFrom(pairs, (all) =>
            all.filter(({ status }) => status === "A").map((pair) => ({ value: pairOf(pair), label: pairOf(pair) })),
          )}
          {...field(deal, "pair")}
        />
        <RadioField label={texts.transType} options={optionsOf(dealTexts.rateType)} {...field(deal, "rateType")} />
        <AmountInput label={texts.amount} required={texts.errorMessageAmount} currency={currencyOf(deal.pair)} {...field(deal, "amount")} />
      </FormSection>
      <FormSection heading={texts.transactionDetails}>
        <RadioField label={texts.dealType} options={optionsOf(dealTexts.dealPatternType)} {...field(deal, "dealPatternType")} />
        {deal.dealPatternType === "F" && (
          <SelectField
            label={texts.validity}
            required
            placeholder={texts.pleaseSelect}
            options={[...optionsOf(dealTexts.forwardPeriodType), { value: "CUSTOM" as const, label: texts.customFrequency }]}
            {...field(deal, "period")}
          />
        )}
        {deal.dealPatternType === "F" && deal.period === "CUSTOM" && (
          <DateField
            label={texts.toDate}
            required
            min={dayFromToday(1)}
            max={dayFromToday(365)}
            help={
              deal.until &&
              format(texts.totalNoDays, {
                bookingDate: formatDate(getDate("ISO_DATE")),
                valueDate: formatDate(deal.until),
                noOfDays: daysUntil(deal.until),
              })
            }
            {...field(deal, "until")}
          />
        )}
      </FormSection>
    </>
  );
});
