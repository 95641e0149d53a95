import type { Spend, SpendPart } from "@/records/personal-finance";
import type { SpendCategory } from "../categories";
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
  /** Parts of an address; empty for all accounts and for any time. */
  account: string;
  duration: string;
  category: string;
  subs: readonly string[];
}

/** The query that asks for what is wanted. A category without a ticked box asks for nothing. */
export function queryOf({ account, duration, category, subs }: SpendFilter): string {
  const parts: string[] = [];
  if (category && subs.length) {
    parts.push(category === uncategorised ? "fetchUncategorizedTransactions=true" : `categoryId=${encodeURIComponent(category)}`);
    if (!subs.includes(all)) {
      parts.push(...subs.filter((id) => id !== other).map((id) => `subCategoryId=${encodeURIComponent(id)}`));
      if (subs.includes(other)) parts.push("fetchUnsubcategorizedTransactions=true");
    }
  }
  const query = [...parts, account !== "accountId=all" && account, duration].filter(Boolean).join("&");
  return query && `?${query}`;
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
