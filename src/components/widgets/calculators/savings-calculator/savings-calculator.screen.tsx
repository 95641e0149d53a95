/*
 * Calculates what a deposit returns after a chosen term, and what that comes to per month. The
 * currency is loaded first and the form waits for it, since both the amount field and the request
 * need it. The entries sit in an observable that the fields write to, and a change to one clears
 * the result. For more detail, the result links to the term deposit calculator.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import type { SingularTenure } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { Calculation } from "../calculation";
import { calculateMaturity, fetchLocalCurrency } from "../calculator";
import { Frame } from "../frame";
import { RateField } from "./rate-field";
import { nls } from "./texts";

const { savingsCalculator: labels } = nls;

/** Returns a term in months. Days count as part of a month, e.g. 15 days as 0.5. */
const monthsOf = ({ year, month, day }: SingularTenure) => (year ?? 0) * 12 + (month ?? 0) + (day ?? 0) / 30;

const savingsCalculator = () => {
  // The rate starts at 5 percent, while the amount and the term start empty.
  const input = observable({
    amount: null as number | null,
    tenure: { year: null, month: null, day: null } as SingularTenure,
    interestRate: 5 as number | null,
  });
  // The two readings depend on each other in order: `result` uses the value of `currency`, which
  // is there by the time the form can be submitted.
  const vm = viewModel({
    input,
    currency: reading(() => fetchLocalCurrency("savings-calculator")),
    result: reading(async () => {
      const { totalReturns } = await calculateMaturity({ ...input, currency: vm.currency.value! });
      // Spreads the whole return, not just the interest, over the term: 1400 over 1 year and 2
      // months gives 100 a month. The divisor is at least 1, so a term of 15 days, which is 0.5
      // months, shows the total itself instead of twice as much, and an empty term doesn't divide
      // by zero.
      const perMonth = { ...totalReturns, amount: totalReturns.amount / Math.max(1, monthsOf(input.tenure)) };
      return { totalReturns, perMonth };
    }),
  });
  return vm;
};

/** Calculates how savings grow at an interest rate that the user chooses. */
export default screen(
  savingsCalculator,
  ({ input, currency, result }) => (
    <Frame heading={labels.title}>
      <Loaded reading={currency}>
        {(code) => (
          <Calculation
            heading={labels.heading}
            submit={labels.calculate}
            result={result}
            shown={({ totalReturns, perMonth }) => (
              <>
                <Rows rows={[{ label: labels.youGetBack, value: totalReturns }]} />
                <p>{format(labels.averageInstallment, { value: valueAsText(perMonth) })}</p>
                <small>{labels.note}</small>
                <p>
                  <ScreenLink to="td-calculator">{labels.moreDetails}</ScreenLink>
                </p>
              </>
            )}
          >
            <AmountInput label={labels.amount} required currency={code} {...field(input, "amount", result.clear)} />
            <TenureField label={labels.duration} required {...field(input, "tenure", result.clear)} />
            <RateField input={input} onChange={result.clear} />
          </Calculation>
        )}
      </Loaded>
    </Frame>
  ),
  { heading: () => labels.title, reads: "currency" },
);
