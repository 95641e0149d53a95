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

/** A category as staff keep it. */
export interface KeptCategory extends SubEntry {
  productId: string;
  contentId: { value: string } | null;
  subCategories: SubEntry[];
  /** Takes the place of the one that the bank has. */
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

/** What staff change of a category. */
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
  /** Goes ahead of the rest. */
  picture?: File | null;
}

export const sentOf = ({ subCategories, ...category }: KeptCategory): SentCategory => ({
  ...category,
  subCategories: subCategories.length ? subCategories.map((sub) => ({ ...sub, parentCategory: category.categoryId })) : null,
});

const shared = { fields: { isShared: "true" } };

/** Sends a new picture first. It goes again if the bank refuses what it belongs to, else the former one does, once no approver has to compare them. */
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
