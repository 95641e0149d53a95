import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { uploadOnce } from "@/framework/elements/api/calls/contents";

/** A category as the staff read it, with its icon. */
export interface ListedCategory {
  id: string;
  name: string;
  billerCount: number;
  /** The icon's key, and the icon itself in Base64. */
  logo?: { id: string; value?: string };
}

/** What is sent of a category. Each call has one of its own: an old one would bring its id along. */
interface CategoryDetails {
  id: string | null;
  name: string | null;
  priority: number | null;
  logo: { value: string; displayValue: string };
  billerCount: number | null;
  priorityUpdateFlag: boolean | null;
}

const getNewModel = (): CategoryDetails => ({
  id: null,
  name: null,
  priority: null,
  logo: { value: "", displayValue: "" },
  billerCount: null,
  priorityUpdateFlag: null,
});

export async function fetchCategory(): Promise<readonly ListedCategory[]> {
  const answer: { categoryDTOs?: ListedCategory[] } = await baseService.fetch({ url: "categories" });
  return answer.categoryDTOs ?? [];
}

/** What is entered of a category, new or known. */
export interface Draft {
  category?: ListedCategory;
  name: string;
  icon: File[];
}

/** Sends a new icon first. */
export async function saveCategory({ category, name, icon: [file] }: Draft): Promise<Answer> {
  const value = file ? (await uploadOnce(file, { moduleIdentifier: "BILLER" })).contentId.value : (category?.logo?.id ?? "");
  const details = { ...getNewModel(), name, logo: { value, displayValue: "" } };
  if (!category) return baseService.add({ url: "categories", data: JSON.stringify(details) });
  const { id, billerCount } = category;
  return baseService.update(
    { url: "categories/{id}", data: JSON.stringify({ ...details, id, billerCount, priorityUpdateFlag: false }) },
    { id },
  );
}

export const deleteCategory = (id: string): Promise<Answer> => baseService.remove({ url: "categories/{id}" }, { id });

/** Sets the order in which customers see the categories. Gives the status of each part's answer. */
export async function updatePriority(categories: readonly Pick<ListedCategory, "id">[]): Promise<number[]> {
  const { batchDetailResponseDTOList } = await baseService.batch(
    { url: "batch" },
    {},
    {
      batchDetailRequestList: categories.map(({ id }, at) => ({
        methodType: "PUT",
        uri: { value: "/categories/{id}", params: { id } },
        payload: JSON.stringify({ ...getNewModel(), id, priority: at + 1, priorityUpdateFlag: true }),
        headers: { "Content-Id": at + 1, "Content-Type": "application/json" },
      })),
    },
  );
  return batchDetailResponseDTOList.map(({ status }) => status);
}
