import { baseService } from "@/framework/base-models/service-base";

export interface TaskGroup {
  id: string;
  name: string;
  description: string;
  taskDTOs: { id: string; name: string }[];
}

export async function fetchTaskGroups(): Promise<readonly TaskGroup[]> {
  const { taskGroupDTOs = [] }: { taskGroupDTOs?: TaskGroup[] } = await baseService.fetch({
    url: "taskGroups",
    query: { taskAspect: "limit" },
  });
  return taskGroupDTOs;
}

/** The transactions that limits can be set for. */
export async function fetchTransactions(): Promise<readonly { id: string; name: string }[]> {
  const { taskList = [] }: { taskList?: { id: string; name: string }[] } = await baseService.fetch({
    url: "resourceTasks",
    query: { aspects: "limit", view: "list" },
  });
  return taskList;
}

/** Who has asked for something that waits for approval. */
export interface Requested {
  transactionId: string;
  creationDate: string;
  createdByDetails: { firstName: string; lastName: string };
}
