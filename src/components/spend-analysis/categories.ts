import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";

interface Part {
  /** Missing for a new category. */
  categoryId?: string | null;
  code: string;
  name: string;
}

/** A category for customers' spending, as maintained by the bank's staff. */
export interface BankCategory extends Part {
  subCategoryList: Part[];
}

const categoryOf = ({ categoryId, code, name, subCategoryList }: BankCategory): BankCategory => ({
  categoryId,
  code,
  name,
  subCategoryList: (subCategoryList ?? []).map((sub) => ({ categoryId: sub.categoryId, code: sub.code, name: sub.name })),
});

export const oneCategory = { url: "expenditures/categories/{categoryId}" } as const;

export const fetchBankCategory = async (categoryId: string): Promise<BankCategory> =>
  categoryOf(await fetchRecord("spendCategory", { ...oneCategory, lists: ["subCategoryList"] }, { categoryId }));

export function saveCategory({ categoryId, subCategoryList, ...category }: BankCategory): Promise<Answer> {
  const sent = {
    ...category,
    description: category.name,
    contentId: null,
    subCategoryList: subCategoryList.map((sub) => ({ ...sub, description: sub.name, contentId: null, subCategoryList: null })),
  };
  return categoryId
    ? baseService.update({ ...oneCategory, body: { ...sent, categoryId } }, { categoryId })
    : baseService.add({ url: "expenditures/categories", body: sent });
}
