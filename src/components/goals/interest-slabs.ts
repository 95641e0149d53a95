import { format, plural } from "@/base-models/formatters";
import { valueAsText } from "@/framework/elements/api/display/value";
import type { GoalProduct } from "@/records/goals";
import { nls } from "./goal-category.texts";

const texts = nls.goal.interestslab;

/** Returns a term as text, e.g. "1 year 6 months". */
function termText(months: number): string {
  if (months < 12) return plural(texts.months, months);
  const years = plural(texts.years, Math.floor(months / 12));
  return months % 12 ? `${years} ${plural(texts.months, months % 12)}` : years;
}

/** Returns a product's interest rates. Each range of amounts has a rate for each term. */
export function interestSlabs({ goalAmountParameters: [amounts] }: GoalProduct) {
  if (!amounts) return [];
  const { currency, interestRate } = amounts;
  let upper = 0;
  return interestRate.slabs.map(({ amount, interestSlabRateList }, at, { length }) => {
    const from = valueAsText({ amount: upper + 1, currency });
    upper = amount.amount;
    let before = termText(0);
    return {
      range:
        at === length - 1
          ? format(texts.andabove, { value: from })
          : format(texts.fromto, { from, to: valueAsText({ ...amount, currency }) }),
      rates: interestSlabRateList
        .filter(({ term }) => term.months > 0)
        .map(({ term, rate }) => {
          const to = termText(term.months);
          const row = { range: format(texts.fromtotenure, { from: before, to }), rate: format(texts.percent, { percent: rate }) };
          before = to;
          return row;
        }),
    };
  });
}

/**
 * Returns the yearly interest rate for an amount and a tenure. Beyond the last range, the last rate applies. Undefined if the bank returns
 * no rates.
 */
export function rateFor(
  { goalAmountParameters: [amounts] }: GoalProduct,
  wanted: number,
  { year, month }: { year: number; month: number },
): number | undefined {
  const slabs = amounts?.interestRate.slabs ?? [];
  const rates = (slabs.find(({ amount }) => wanted <= amount.amount) ?? slabs.at(-1))?.interestSlabRateList ?? [];
  return (rates.find(({ term }) => year * 12 + month <= term.months) ?? rates.at(-1))?.rate;
}
