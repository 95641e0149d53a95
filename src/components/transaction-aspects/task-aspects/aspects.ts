/*
 * Reads tasks with their aspects and writes the aspects back.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { type CatalogueTask, fetchCatalogueTasks, type TaskAspect } from "@/records/tasks";

export async function fetchAllTasks(): Promise<readonly CatalogueTask[]> {
  const tasks = await fetchCatalogueTasks({ view: "list" });
  // Sorting makes a copy, so the fetched list keeps its own order.
  return tasks.toSorted((a, b) => a.name.localeCompare(b.name));
}

export const oneTask = { url: "resourceTasks/{taskId}" } as const;

export const fetchTask = (taskId: string): Promise<CatalogueTask> => fetchRecord("task", oneTask, { taskId });

export interface TaskAspects {
  taskId: string;
  aspects?: readonly TaskAspect[];
}

/**
 * Sends the list it's given as a whole, not just the aspects that were changed.
 */
export const setTaskAspects = ({ taskId, aspects }: TaskAspects): Promise<Answer> =>
  baseService.patch({ ...oneTask, body: { aspects } }, { taskId });
