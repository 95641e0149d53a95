import { format } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Identifier } from "@/base-models/values";
import { valueAsText } from "@/framework/elements/api/display/value";
import { type GoalCategory, type GoalFrequency, type GoalProduct, type GoalSubCategory, goalFrequencies } from "@/records/goals";
import { nls } from "./goals.texts";
import type { Calculated } from "./model";

/** Details of a goal before its account is opened. */
export interface PlannedGoal {
  category: Pick<GoalCategory, "categoryId" | "categoryName" | "contentId">;
  subCategory?: GoalSubCategory;
  product: GoalProduct;
  goalAmount?: number;
  /** The result of the calculator. If there is one, the tenure can't be changed any more. */
  calculated?: Calculated;
  /** True if the user isn't logged in. They have to log in before they can open a goal. */
  isVisitor?: boolean;
}

export const boundsOf = ({ goalAmountParameters: [amounts] }: GoalProduct) => ({
  currency: amounts?.currency ?? localCurrency(),
  min: amounts?.minAmount.amount ?? 0,
  max: amounts?.maxAmount?.amount || null,
});

/** Returns what is wrong with a goal's amount, or false. */
export function goalAmountError(product: GoalProduct, amount: number, between: string = nls.between): string | false {
  const { currency, min, max } = boundsOf(product);
  const limits = { minAmount: valueAsText({ amount: min, currency }), maxAmount: max && valueAsText({ amount: max, currency }) };
  if (max) return (amount < min || amount > max) && format(between, limits);
  return amount < min && format(nls.moreThan, limits);
}

/** Rounds a contribution to a whole amount. */
export const contributionOf = ({ contributionAmount }: Pick<Calculated, "contributionAmount">) => ({
  ...contributionAmount,
  amount: Math.round(contributionAmount.amount),
});

export const contributionLabel = (frequency: GoalFrequency): string => nls.contributions[frequency];

export const nameOf = ({ category, subCategory }: Pick<PlannedGoal, "category" | "subCategory">): string =>
  subCategory ? format(nls.path, { ...category, subCategoryName: subCategory.categoryName }) : category.categoryName;

/** Returns the ID of a picture as elements need it. Null if there is none. */
export const pictureOf = ({ contentId }: { contentId?: { value: string } | null }): Identifier | null =>
  contentId ? { ...contentId, displayValue: "" } : null;

export const frequencyOptions = goalFrequencies.map((value) => ({ value, label: nls.frequencies[value] }));
