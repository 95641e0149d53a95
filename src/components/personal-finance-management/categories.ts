import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import { fetchSpendCategories, type SpendCategory } from "@/records/personal-finance";

/** Reads the main categories: the bank's and the customer's own. */
export const fetchCategories = async (): Promise<readonly SpendCategory[]> =>
  (await fetchSpendCategories()).filter(({ parentId }) => !parentId);

export const fetchOwnCategories = (): Promise<readonly SpendCategory[]> =>
  fetchOnlyList({ url: "expenditures/spendUserCategories?expand=ALL" });

export const fetchOwnCategory = async ({ categoryId }: SpendCategory): Promise<SpendCategory | undefined> =>
  (await fetchOwnCategories()).find((one) => one.categoryId === categoryId);

/** A subcategory, as entered. It has an ID if it's already stored at the bank. */
export interface SubEntry {
  name: string;
  categoryId?: string;
}

const wording = (name: string) => ({ name, description: name, contentId: null });

/** Converts a customer's category to the request. Its code stays the same when it's renamed. */
export const categoryOf = (name: string, subs: readonly SubEntry[], kept?: Pick<SpendCategory, "categoryId" | "code">) => ({
  code: kept?.code ?? `${name}_U`,
  ...wording(name),
  ...(kept && { categoryId: kept.categoryId }),
  subCategoryList: subs.map((sub) => ({
    code: sub.name,
    ...wording(sub.name),
    subCategoryList: null,
    ...(kept && { categoryId: sub.categoryId ?? null }),
  })),
});

type Sent = ReturnType<typeof categoryOf>;

export const addCategory = (category: Sent): Promise<Answer> =>
  baseService.add({ url: "expenditures/spendUserCategories", body: category });

export const editCategory = (category: Sent, categoryId: string): Promise<Answer> =>
  baseService.update({ url: "expenditures/spendUserCategories/{categoryId}", body: category }, { categoryId });
