/*
 * Provides what the loan calculators share: their state and the fields for term and interest rate.
 * `loanCalculator` takes the names of the amounts and a function that sends the request, and
 * returns a factory that creates separate state on each call. The bounds must be loaded before a
 * result is requested, because they supply the currency. The field components write straight into
 * `terms` and call `onChange`, which the screens use to clear an outdated result.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import type { SingularTenure, TenurePart } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { fetchLocalCurrency, tenureHelp } from "./calculator";
import { nls } from "./calculator.texts";

const { labels, validate } = nls.calculator;

interface Range {
  min: number;
  max: number;
}

/**
 * The attribute names both the range to fetch and the file with its sample data.
 */
const fetchCalculatorRange = (module: string, attribute: string): Promise<Range> =>
  baseService.fetchWidget({
    url: "calculators/defaultRange",
    query: { for: module, var: attribute },
    mockedUrl: `design-dashboard/data/calculators/loan-range/${attribute}`,
  });

/** The allowed ranges of the entries, and the currency of the amounts. */
interface Bounds {
  currency: string;
  amount: Range;
  /**
   * Counted in whole years. Code that compares it with months has to multiply it by 12.
   */
  year: Range;
  interest: Range;
}

/**
 * Loads the currency and the three ranges in parallel. If one request fails, the whole call fails,
 * so partly filled bounds don't occur.
 */
async function fetchBounds(sample: string): Promise<Bounds> {
  // The names on the left must stay in the order of the requests, as `Promise.all` returns its
  // results by position.
  const [currency, amount, year, interest] = await Promise.all([
    fetchLocalCurrency(sample),
    ...["amount", "year", "interest"].map((attribute) => fetchCalculatorRange("LOAN", attribute)),
  ] as const);
  return { currency, amount: amount!, year: year!, interest: interest! };
}

interface Terms {
  tenure: SingularTenure;
  interestRate: number | null;
}

interface Calculator<Amounts extends string, Result> {
  /** The name of the calculator's sample data. */
  sample: string;
  /**
   * Becomes the keys of `input` and of the amounts that `ask` receives.
   */
  amounts: readonly Amounts[];
  ask: (amounts: Record<Amounts, Amount>, terms: Terms) => Promise<Result>;
}

/** Returns the view model of a loan calculator. Its screen clears the result when an entry changes. */
export const loanCalculator =
  <Amounts extends string, Result>({ sample, amounts, ask }: Calculator<Amounts, Result>) =>
  () => {
    const bounds = reading(() => fetchBounds(sample));
    const blankAmounts = Object.fromEntries(amounts.map((name) => [name, null])) as Record<Amounts, number | null>;
    // A function, so that a reset starts from a new tenure object. `blankAmounts` holds nothing
    // but nulls and can be used again as it is.
    const blankTerms = (): Terms => ({ tenure: { year: null, month: null, day: null }, interestRate: null });
    const input = observable({ ...blankAmounts });
    const terms = observable(blankTerms());
    const result = reading(() => {
      // Requires loaded bounds. The screens ensure this by showing the form inside `Loaded`.
      const { currency } = bounds.value!;
      // Gives the amounts their shared currency, e.g. 5000 becomes { amount: 5000, currency: "USD"
      // }. A field left empty keeps the amount null, which the loan calculator uses to recognize a
      // missing instalment.
      const entered = amounts.map((name) => [name, { amount: input[name], currency }]);
      return ask(Object.fromEntries(entered) as Record<Amounts, Amount>, terms);
    });
    return {
      bounds,
      input,
      terms,
      result,
      // Changes the existing objects instead of replacing them, because the fields and the result
      // hold on to them. The bounds stay loaded.
      reset() {
        Object.assign(input, blankAmounts);
        Object.assign(terms, blankTerms());
        result.clear();
      },
    };
  };

interface Props {
  bounds: Bounds;
  terms: Terms;
  onChange: () => void;
  /** Messages for empty fields, instead of the usual ones. */
  missing?: { emptyYear: string; emptyInterest: string };
}

/** The field for a loan's interest rate. */
export const LoanInterest = observer(({ bounds, terms, onChange, missing }: Props) => (
  <NumberField
    label={labels.interestRate}
    required={missing?.emptyInterest ?? validate.interestError}
    precision={2}
    unit="%"
    help={format(validate.helpInstruction, bounds.interest)}
    outside={format(validate.helpInstruction, bounds.interest)}
    {...bounds.interest}
    {...field(terms, "interestRate", onChange)}
  />
));

interface TermsProps extends Props {
  /** The label of the field for the loan's term. */
  label?: string;
  /**
   * Years and months if omitted. The limits passed to the field are in years either way.
   */
  parts?: readonly TenurePart[];
}

/** The fields for a loan's term and interest rate. */
export const LoanTerms = observer(({ label = labels.tenure, parts = ["years", "months"], ...props }: TermsProps) => (
  <>
    <TenureField
      label={label}
      required={props.missing?.emptyYear ?? validate.tenureError}
      invalid={validate.tenureError}
      parts={parts}
      min={{ years: props.bounds.year.min }}
      max={{ years: props.bounds.year.max }}
      help={tenureHelp({ years: props.bounds.year.min }, { years: props.bounds.year.max })}
      {...field(props.terms, "tenure", props.onChange)}
    />
    <LoanInterest {...props} />
  </>
));
