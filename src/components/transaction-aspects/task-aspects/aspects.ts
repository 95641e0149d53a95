import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { CatalogueTask, TaskAspect } from "@/records/transactions";

export async function getTransactions(): Promise<readonly CatalogueTask[]> {
  const taskList: CatalogueTask[] = await fetchList("taskList", { url: "resourceTasks?view=list" });
  return taskList.toSorted((a, b) => a.name.localeCompare(b.name));
}

export const searchTransactions = (taskId: string): Promise<CatalogueTask> =>
  fetchRecord("task", { url: "resourceTasks/{taskId}" }, { taskId });

export interface TaskAspects {
  taskId: string;
  aspects?: readonly TaskAspect[];
}

export const setTaskAspects = ({ taskId, aspects }: TaskAspects): Promise<Answer> =>
  baseService.patch({ url: "resourceTasks/{taskId}", body: { aspects } }, { taskId });
