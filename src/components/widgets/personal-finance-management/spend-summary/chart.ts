import { totalsOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { SpendSum } from "@/components/personal-finance-management/spends";
import type { DonutPart } from "@/framework/elements/api/display/donut";
import { nls } from "./texts";

const nameOf = ({ categoryId, categoryName }: SpendSum, isWhole: boolean) =>
  isWhole && !categoryId ? nls.uncategorized : categoryName === "OTHER" || !categoryName ? nls.other : categoryName;

/**
 * Returns the parts of a chart, the largest first. Sums with the same name are added up. `isWhole` is true if the sums cover all
 * categories, not the parts of one.
 */
export function slicesOf(sums: readonly SpendSum[], isWhole: boolean): (DonutPart & { value: Amount })[] {
  const named = sums.map((sum) => ({ name: nameOf(sum, isWhole), value: { amount: sum.totalSpent, currency: sum.currency } }));
  const names = [...new Set(named.map(({ name }) => name))];
  return names
    .flatMap((name) => totalsOf(named.flatMap((one) => (one.name === name ? one.value : []))).map((value) => ({ name, value })))
    .toSorted((a, b) => b.value.amount - a.value.amount);
}

/** Returns the two largest of each currency, since amounts in different currencies can't be compared. */
export const topOf = <Slice extends { value: Amount }>(slices: readonly Slice[]): Slice[] =>
  totalsOf(slices.map(({ value }) => value)).flatMap(({ currency }) =>
    slices.filter(({ value }) => value.currency === currency).slice(0, 2),
  );

export const allCategories = "all";

/** Returns the options for the category: all categories, or one in which money was spent. */
export const choicesOf = (sums: readonly SpendSum[]) => [
  { value: allCategories, label: nls.allCategories },
  ...sums.flatMap((sum) => (sum.categoryId ? [{ value: sum.categoryId, label: nameOf(sum, true) }] : [])),
];
