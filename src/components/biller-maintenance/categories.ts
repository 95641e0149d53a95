import type { Answer } from "@/base-models/request";
import { type BatchResult, batchCalls } from "@/base-models/service/batch-calls";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import type { BillerCategory } from "@/records/billers";

/** A category as it's sent to the bank. */
interface CategoryDetails {
  id: string | null;
  name: string | null;
  priority: number | null;
  logo: Identifier;
  billerCount: number | null;
  priorityUpdateFlag: boolean | null;
}

const newBillerCategory = (): CategoryDetails => ({
  id: null,
  name: null,
  priority: null,
  logo: { value: "", displayValue: "" },
  billerCount: null,
  priorityUpdateFlag: null,
});

/** The entries for a new or an existing category. */
export interface Draft {
  category?: BillerCategory;
  name: string;
  icon: File[];
}

/** Returns a category as it's sent. A new icon is uploaded first. */
async function detailsOf({ category, name, icon: [file] }: Draft): Promise<CategoryDetails> {
  const value = file ? (await uploadOnce(file, { moduleIdentifier: "BILLER" })).contentId.value : (category?.logo?.id ?? "");
  const details = { ...newBillerCategory(), name, logo: { value, displayValue: "" } };
  return category ? { ...details, id: category.id, billerCount: category.billerCount, priorityUpdateFlag: false } : details;
}

export const oneCategory = { url: "categories/{id}" } as const;

const send = (details: CategoryDetails): Promise<Answer> =>
  details.id
    ? baseService.update({ ...oneCategory, body: details }, { id: details.id })
    : baseService.add({ url: "categories", body: details });

export const saveCategory = async (draft: Draft): Promise<Answer> => send(await detailsOf(draft));

/** Adds several categories at once. The bank decides on each separately, and refusals are shown with the category's name. */
export async function addCategories(drafts: readonly Draft[]): Promise<Answer<{ parts: BatchResult[] }>> {
  const details = await Promise.all(drafts.map(detailsOf));
  return batchCalls(() => details.map(send), { names: drafts.map(({ name }) => name) });
}

export const deleteCategory = (id: string): Promise<Answer> => baseService.remove(oneCategory, { id });

/** Sets the order in which customers see the categories. */
export const updatePriority = (categories: readonly Pick<BillerCategory, "id">[]): Promise<Answer> =>
  batchCalls(() => categories.map(({ id }, at) => send({ ...newBillerCategory(), id, priority: at + 1, priorityUpdateFlag: true })));
