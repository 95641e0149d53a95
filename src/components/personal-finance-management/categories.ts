import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import { fetchSpendCategories, type SpendCategory } from "@/records/personal-finance";

/** The bank's categories and the customer's own. */
export const fetchCategories = async (): Promise<readonly SpendCategory[]> =>
  (await fetchSpendCategories()).filter(({ parentId }) => !parentId);

export const fetchOwnCategories = (): Promise<readonly SpendCategory[]> =>
  fetchOnlyList({ url: "expenditures/spendUserCategories?expand=ALL" });

export const fetchOwnCategory = async ({ categoryId }: SpendCategory): Promise<SpendCategory | undefined> =>
  (await fetchOwnCategories()).find((one) => one.categoryId === categoryId);

/** A part of a category as it is entered; one that the bank has bears its id. */
export interface SubEntry {
  name: string;
  categoryId?: string;
}

const wording = (name: string) => ({ name, description: name, contentId: null });

/** What is sent of a customer's category. Its code stays when it gets another name. */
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
