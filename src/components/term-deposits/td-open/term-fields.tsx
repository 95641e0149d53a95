/*
 * Lets the customer enter the amount and the term of a deposit, either as a length or as a
 * maturity date. The limits are derived again on each render from the product, the currency and,
 * if given, the fixed `days`. The inputs write to the shared `opening` through `field`, and its
 * callbacks reset the entries that a change of currency or of the kind of term makes obsolete.
 */
import { observer } from "mobx-react-lite";
import { format, formatCurrency, withLabel } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Tenure } from "@/base-models/values";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { tenureEnd, tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { isRupee } from "@/resources/bank";
import { currenciesOf, type DepositForm, isFixed, limitsOf } from "./deposit-form";
import { nls } from "./texts";

const texts = nls.openTermDeposit;
/**
 * The keys of these texts become the values of `termBy`, so they have to be the codes that
 * `DepositForm` allows.
 */
const kinds = Object.entries(texts.tenureKinds).map(([value, label]) => ({ value, label }));

interface Props {
  opening: DepositForm;
  /** The label of an amount in the local currency. */
  amount?: string;
  /** The term in days, if the product has a fixed one. */
  days?: number;
}

/** The amount and the term of a deposit, within the product's limits. */
export const TermFields = observer(({ opening, amount = isRupee(localCurrency()) ? texts.depositAmount : undefined, days }: Props) => {
  const { product, source, currency, termBy } = opening;
  const limits = limitsOf(opening);
  const currencies = currenciesOf(opening);
  // Fixed days win over the product's own limits. With 400 days, both limits are 400, so `isFixed`
  // is true and the choice between length and date isn't offered.
  const { minTenure, maxTenure } = days ? { minTenure: { days }, maxTenure: { days } } : product!.tenureParameter;
  // A fixed term is shown in years, months and days.
  const termText = days ? ({ days: count }: Tenure) => format(texts.tenure, { years: 0, months: 0, days: count ?? 0 }) : tenureText;
  // Kept in a variable because the tenure field wraps its `onChange`. The wrapper has to follow
  // the spread of `term`, or the spread would replace it.
  const term = field(opening, "tenure");
  // Serves as both the hint and the error. With limits of 1000 and 50000, an entry of 999 is
  // refused, while 1000 and 50000 themselves pass. Without limits for the currency, there is
  // neither hint nor error.
  const within =
    limits &&
    format(texts.amountLimits, {
      minAmount: formatCurrency(limits.minAmount.amount, currency),
      maxAmount: formatCurrency(limits.maxAmount.amount, currency),
    });
  return (
    <>
      <PaymentAmountInput
        from={source?.currencyCode === currency ? source : null} // the price in another currency is shown below
        label={amount && currency === localCurrency() ? amount : format(texts.amount, { currency })}
        required={texts.enterAmount}
        currency={field(opening, "currency", () => {
          opening.amount = null; // each currency has its own limits
          // Starts again from a copy, so that the entries and the product's limits don't share an
          // object. A maturity date that was already chosen is kept.
          if (termBy === "TENURE") opening.tenure = { ...minTenure };
        })}
        currencies={currencies.length > 1 ? currencies.map((one) => ({ code: one.currency, description: one.currency })) : undefined}
        help={within}
        rule={(entered) => !!limits && (entered! < limits.minAmount.amount || entered! > limits.maxAmount.amount) && within}
        {...field(opening, "amount")}
      />
      {!isFixed(minTenure, maxTenure) && (
        <RadioField
          label={texts.depositTenure}
          options={kinds}
          {...field(opening, "termBy", (kind) => {
            // Empties the kind of entry that is no longer shown. A return to the length starts
            // with the shortest term again, not with what was entered before.
            opening.tenure = kind === "TENURE" ? { ...minTenure } : { years: null, months: null, days: null };
            opening.maturityDate = "";
          })}
        />
      )}
      {termBy === "TENURE" ? (
        <TenureField
          label={texts.depositTenure}
          required={texts.enterTenure}
          min={minTenure}
          max={maxTenure}
          outside={withLabel(texts.invalidTenure, texts.tenureLimits)}
          help={tenureText(maxTenure) && format(texts.tenureMessage, { minTenure: termText(minTenure), maxTenure: termText(maxTenure) })}
          {...term}
          onChange={(entered) => {
            // The form starts with the shortest term, e.g. 7 days. These days are removed as soon as the user enters years or months.
            const { years, months, days: before } = opening.tenure;
            // With a shortest term of 7 days, entering 1 year gives 1 year and 7 days, which is
            // stored as 1 year and 0 days. If the customer has changed the days to 10 before, they
            // stay. A fixed term is never adjusted.
            const began = !days && !years && !months && before === minTenure.days && entered.days === before;
            term.onChange(began && (entered.years || entered.months) ? { ...entered, days: 0 } : entered);
          }}
        />
      ) : (
        <DateField
          label={texts.maturityDate}
          required={texts.enterDate}
          min={new Date(tenureEnd(minTenure))}
          max={tenureText(maxTenure) ? new Date(tenureEnd(maxTenure)) : undefined}
          {...field(opening, "maturityDate")}
        />
      )}
    </>
  );
});
