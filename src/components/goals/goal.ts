import { format } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Identifier } from "@/base-models/values";
import { valueAsText } from "@/framework/elements/api/display/value";
import { type GoalCategory, type GoalFrequency, type GoalProduct, type GoalSubCategory, goalFrequencies } from "@/records/goals";
import { nls } from "./goals.texts";
import type { Calculated } from "./model";

/** What is known of a goal on the way to its account. */
export interface PlannedGoal {
  category: Pick<GoalCategory, "categoryId" | "categoryName" | "contentId">;
  subCategory?: GoalSubCategory;
  product: GoalProduct;
  goalAmount?: number;
  /** What the calculator found. It fixes the tenure. */
  calculated?: Calculated;
  /** Somebody who hasn't signed in: a goal is opened only after the login. */
  isVisitor?: boolean;
}

export const boundsOf = ({ goalAmountParameters: [amounts] }: GoalProduct) => ({
  currency: amounts?.currency ?? localCurrency(),
  min: amounts?.minAmount.amount ?? 0,
  max: amounts?.maxAmount?.amount || null,
});

/** What is wrong with a goal's amount, if anything. */
export function goalAmountError(product: GoalProduct, amount: number, between: string = nls.between): string | false {
  const { currency, min, max } = boundsOf(product);
  const limits = { minAmount: valueAsText({ amount: min, currency }), maxAmount: max && valueAsText({ amount: max, currency }) };
  if (max) return (amount < min || amount > max) && format(between, limits);
  return amount < min && format(nls.moreThan, limits);
}

/** Contributions are told in whole units. */
export const contributionOf = ({ contributionAmount }: Pick<Calculated, "contributionAmount">) => ({
  ...contributionAmount,
  amount: Math.round(contributionAmount.amount),
});

export const contributionLabel = (frequency: GoalFrequency): string => nls.contributions[frequency];

export const nameOf = ({ category, subCategory }: Pick<PlannedGoal, "category" | "subCategory">): string =>
  subCategory ? format(nls.path, { ...category, subCategoryName: subCategory.categoryName }) : category.categoryName;

/** The bank's key of a picture, as elements take it. */
export const pictureOf = ({ contentId }: { contentId?: { value: string } | null }): Identifier | null =>
  contentId ? { ...contentId, displayValue: "" } : null;

export const frequencyOptions = goalFrequencies.map((value) => ({ value, label: nls.frequencies[value] }));
