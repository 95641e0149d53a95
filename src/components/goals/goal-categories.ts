import { type Answer, FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { dropContent, uploadOnce, withdrawFile } from "@/framework/elements/api/calls/contents";
import { isCompleted } from "@/framework/elements/api/confirm-screen/transaction-status";
import type { GoalCategory, WholeGoalCategory } from "@/records/goals";
import { fetchCategories, fetchCategory, oneCategory } from "./model";

interface SubEntry {
  categoryId?: string;
  categoryCode: string;
  categoryName: string;
  expiryDate: string;
}

/** A category of goals, as the bank's staff maintain it. */
export interface KeptCategory extends SubEntry {
  productId: string;
  contentId: { value: string } | null;
  subCategories: SubEntry[];
  /** A new picture, which replaces the present one. */
  picture: File | null;
}

export async function fetchCategoryList({
  categoryName,
  categoryCode,
}: {
  categoryName: string;
  categoryCode: string;
}): Promise<readonly GoalCategory[]> {
  const goalCategories = await fetchCategories({ categoryName, categoryCode, status: "" });
  return goalCategories.toSorted((a, b) => (a.categoryName < b.categoryName ? -1 : 1));
}

const entryOf = ({ categoryId, categoryCode, categoryName, expiryDate }: SubEntry): SubEntry => ({
  categoryId,
  categoryCode,
  categoryName,
  expiryDate,
});

/** Returns the members of a category that staff can change. */
const keptOf = (category: WholeGoalCategory): KeptCategory => ({
  ...entryOf(category),
  productId: category.productId,
  contentId: category.contentId,
  subCategories: (category.subCategories ?? []).map(entryOf),
  picture: null,
});

export const readCategory = async (categoryId: string): Promise<KeptCategory> => keptOf(await fetchCategory(categoryId));

export interface SentCategory extends Omit<KeptCategory, "subCategories" | "picture"> {
  subCategories: (SubEntry & { parentCategory?: string })[] | null;
  /** A new picture. It's uploaded before the category is saved. */
  picture?: File | null;
}

export const sentOf = ({ subCategories, ...category }: KeptCategory): SentCategory => ({
  ...category,
  subCategories: subCategories.length ? subCategories.map((sub) => ({ ...sub, parentCategory: category.categoryId })) : null,
});

const shared = { fields: { isShared: "true" } };

/**
 * Uploads a new picture, then saves the category. If the bank refuses the category, the new picture is deleted again. If the change is
 * completed at once, the previous picture is deleted. While it awaits approval, the approver has to compare both.
 */
export async function saveCategory({ picture, contentId, ...category }: SentCategory): Promise<Answer> {
  const { categoryId } = category;
  const value = picture ? (await uploadOnce(picture, shared)).contentId.value : contentId?.value;
  const body = { parentCategory: null, status: null, ...category, categoryId: categoryId ?? null, contentId: { value } };
  try {
    const answer: Answer = await (categoryId
      ? baseService.update({ ...oneCategory, body }, { categoryId })
      : baseService.add({ url: "goals/categories", body }));
    if (contentId && contentId.value !== value && isCompleted(answer)) await dropContent(contentId.value);
    return answer;
  } catch (error) {
    if (picture && error instanceof FailedCall && error.status >= 400 && error.status < 500)
      await withdrawFile(picture, shared).catch(() => {});
    throw error;
  }
}
