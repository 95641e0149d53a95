import type { Spend, SpendCategory, SpendPart } from "@/records/personal-finance";
import type { SpentBetween } from "../periods";
import { nls } from "./texts";

const uncategorised = "UN-CATEGORIZED";
const other = "OTHER-U";
export const all = "all";

export interface FilterCategory {
  categoryId: string;
  name: string;
  subcategoryList: { categoryId: string; name: string }[];
}

/**
 * Returns the categories for the filter. Each has an entry for transactions without a subcategory. The last one is for transactions without
 * a category.
 */
export const filterCategories = (categories: readonly SpendCategory[]): FilterCategory[] => [
  ...categories.map(({ categoryId, name, subCategoryList }) => ({
    categoryId,
    name,
    subcategoryList: [...(subCategoryList ?? []), { categoryId: other, name: nls.other }],
  })),
  { categoryId: uncategorised, name: nls.uncategorized, subcategoryList: [] },
];

/**
 * Returns the ticked boxes after a change. The box for all ticks and unticks all others, and is itself unticked as soon as one of them is.
 */
export function ticked(before: readonly string[], after: readonly string[], shown: readonly string[]): string[] {
  const [had, has] = [before.includes(all), after.includes(all)];
  if (had && !has) return [];
  if (had) return after.filter((id) => id !== all);
  return has || (shown.length > 0 && after.length === shown.length) ? [all, ...shown] : [...after];
}

export interface SpendFilter {
  /** Missing for all accounts. */
  accountId?: string;
  /** Missing for any time. */
  period?: SpentBetween;
  category: string;
  subs: readonly string[];
}

/** Returns the query for the filter. A category only counts if one of its boxes is ticked. */
export function queryOf({ accountId, period, category, subs }: SpendFilter) {
  const isAsked = category && subs.length;
  const isUncategorised = category === uncategorised;
  const parts = subs.includes(all) ? [] : subs;
  return {
    ...(isAsked && {
      fetchUncategorizedTransactions: isUncategorised || undefined,
      categoryId: isUncategorised ? undefined : category,
      subCategoryId: parts.filter((id) => id !== other),
      fetchUnsubcategorizedTransactions: parts.includes(other) || undefined,
    }),
    accountId,
    ...period,
  };
}

/** A transaction, or one part of it. */
export interface SpendRow {
  spend: Spend;
  part?: SpendPart;
}

const isWanted = ({ categoryId, subcategoryId }: SpendPart, { category, subs }: Pick<SpendFilter, "category" | "subs">) =>
  !subs.length ||
  ((categoryId ?? uncategorised) === category && (subs.includes(all) || subs.includes(subcategoryId ? subcategoryId : other)));

/**
 * Returns the rows of the list. The bank returns whole transactions, so the parts of a split one that don't match the filter are left out.
 */
export const partRows = (spends: readonly Spend[], filter: Pick<SpendFilter, "category" | "subs">): SpendRow[] =>
  spends.flatMap((spend): SpendRow[] =>
    spend.splitTransactions?.length
      ? spend.splitTransactions.filter((part) => isWanted(part, filter)).map((part) => ({ spend, part }))
      : [{ spend }],
  );
