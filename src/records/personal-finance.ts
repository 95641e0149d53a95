import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

export interface Budget {
  budgetId: string;
  versionId: number;
  categoryId: string;
  amount: Amount;
  frequency: "Monthly";
  /** `Once`: for the current month, `Custom`: for months that the customer chooses. */
  periodicity: "Once" | "Custom";
  startDate: string;
  endDate: string;
}

export interface SpendSubCategory {
  categoryId: string;
  code: string;
  name: string;
  description: string;
}

/** The category and subcategory of a spend, or of a part of it. */
interface SpendPurpose {
  categoryId?: string | null;
  subcategoryId?: string | null;
  categoryName?: string | null;
  subcategoryName?: string | null;
}

export interface SpendPart extends SpendPurpose {
  splitId: string;
  transactionAmount: Amount;
}

export interface Spend extends SpendPurpose {
  transactionReferenceId: string;
  subSequenceId: string;
  valueDate: string;
  transactionDescription?: string;
  accountId: Identifier;
  transactionAmount: Amount;
  splitTransactions?: SpendPart[] | null;
}

export interface SpendCategory extends SpendSubCategory {
  parentId?: string | null;
  subCategoryList?: SpendSubCategory[] | null;
}

/** Lists the categories that the bank sorts spends into, either all or those that match a search. */
export const fetchSpendCategories = (criteria: { categoryName?: string; categoryCode?: string } = {}): Promise<readonly SpendCategory[]> =>
  fetchOnlyList({ url: "expenditures/categories", query: criteria });
