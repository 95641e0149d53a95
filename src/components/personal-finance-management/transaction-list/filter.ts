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

/** The categories to look for: each with what has no sub-category, and in the end what has no category. */
export const filterCategories = (categories: readonly SpendCategory[]): FilterCategory[] => [
  ...categories.map(({ categoryId, name, subCategoryList }) => ({
    categoryId,
    name,
    subcategoryList: [...(subCategoryList ?? []), { categoryId: other, name: nls.other }],
  })),
  { categoryId: uncategorised, name: nls.uncategorized, subcategoryList: [] },
];

/** What is ticked after a change: the box for all stands for every other one, and goes as soon as one of them does. */
export function ticked(before: readonly string[], after: readonly string[], shown: readonly string[]): string[] {
  const [had, has] = [before.includes(all), after.includes(all)];
  if (had && !has) return [];
  if (had) return after.filter((id) => id !== all);
  return has || (shown.length > 0 && after.length === shown.length) ? [all, ...shown] : [...after];
}

export interface SpendFilter {
  /** Of all accounts without one. */
  accountId?: string;
  /** Any time without one. */
  period?: SpentBetween;
  category: string;
  subs: readonly string[];
}

/** The query that asks for what is wanted. A category without a ticked box asks for nothing. */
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

/** The bank answers transactions as a whole: of those that are split, only the parts that are wanted become rows. */
export const partRows = (spends: readonly Spend[], filter: Pick<SpendFilter, "category" | "subs">): SpendRow[] =>
  spends.flatMap((spend): SpendRow[] =>
    spend.splitTransactions?.length
      ? spend.splitTransactions.filter((part) => isWanted(part, filter)).map((part) => ({ spend, part }))
      : [{ spend }],
  );
