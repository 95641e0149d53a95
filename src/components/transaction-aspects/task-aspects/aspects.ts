import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchRecord } from "@/framework/base-models/service-base";

/** What the bank does about a transaction besides carrying it out, and whether it does. */
export interface Aspect {
  taskAspect: string;
  enabled: boolean;
}

export interface Task {
  id: string;
  name: string;
  aspects?: Aspect[];
}

export async function getTransactions(): Promise<readonly Task[]> {
  const { taskList = [] }: { taskList?: Task[] } = await baseService.fetch({ url: "resourceTasks?view=list" });
  return taskList.toSorted((a, b) => a.name.localeCompare(b.name));
}

export const searchTransactions = (taskId: string): Promise<Task> => fetchRecord("task", { url: "resourceTasks/{taskId}" }, { taskId });

export interface TaskAspects {
  taskId: string;
  aspects?: readonly Aspect[];
}

export const setTaskAspects = ({ taskId, aspects }: TaskAspects): Promise<Answer> =>
  baseService.patch({ url: "resourceTasks/{taskId}", data: JSON.stringify({ aspects }) }, { taskId });
