import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import { fetchPaymentPurposes } from "@/records/payment-purposes";
import { type CatalogueTask, fetchCatalogueTasks, tasksIn } from "@/records/tasks";

export interface Linkage {
  taskCode: string;
  purposeCode: string;
}

interface PurposeChoice {
  value: string;
  label: string;
}

export async function fetchPurposeList(): Promise<readonly PurposeChoice[]> {
  const purposes = await fetchPaymentPurposes();
  return purposes.map(({ code, description }) => ({ value: code, label: description }));
}

/** Lists the types of payments that can have purposes. */
export const fetchTaskList = async (): Promise<readonly CatalogueTask[]> =>
  tasksIn(await fetchCatalogueTasks({ aspects: "purpose-mapping" }));

export const fetchLinkages = (): Promise<readonly Linkage[]> => fetchOnlyList({ url: "purposes/linkages" });

/** The purposes of one type of payment. */
export interface Linkages {
  linkageList?: readonly Linkage[];
}

/** Reads the purposes that are stored for a type of payment. */
export const fetchMapping = async (taskCode?: string): Promise<Linkages> => ({
  linkageList: (await fetchLinkages()).filter((linkage) => linkage.taskCode === taskCode),
});

export const linkagesOf = (taskCode: string, purposes: readonly string[]): Linkages => ({
  linkageList: purposes.map((purposeCode) => ({ taskCode, purposeCode })),
});

/** Identifies changes to a payment type's purposes that await approval. */
export const mappingOf = (taskCode: string) => ({ url: "purposes/linkages" as const, query: { taskCode } });

export const createLinkage = (linkages: Linkages): Promise<Answer> => baseService.add({ url: "purposes/linkages", body: linkages });
export const updateLinkage = (linkages: Linkages): Promise<Answer> => baseService.update({ url: "purposes/linkages", body: linkages });
