import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import type { CatalogueTask, TaskAspect } from "@/records/transactions";

export async function getTransactions(): Promise<readonly CatalogueTask[]> {
  const { taskList = [] }: { taskList?: CatalogueTask[] } = await baseService.fetch({ url: "resourceTasks?view=list" });
  return taskList.toSorted((a, b) => a.name.localeCompare(b.name));
}

export const searchTransactions = (taskId: string): Promise<CatalogueTask> =>
  fetchRecord("task", { url: "resourceTasks/{taskId}" }, { taskId });

export interface TaskAspects {
  taskId: string;
  aspects?: readonly TaskAspect[];
}

export const setTaskAspects = ({ taskId, aspects }: TaskAspects): Promise<Answer> =>
  baseService.patch({ url: "resourceTasks/{taskId}", data: JSON.stringify({ aspects }) }, { taskId });
