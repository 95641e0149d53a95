import { fetchList } from "@/framework/base-models/service-base";

export interface TaskGroup {
  id: string;
  name: string;
  description: string;
  taskDTOs: { id: string; name: string }[];
}

export const fetchTaskGroups = (): Promise<readonly TaskGroup[]> =>
  fetchList("taskGroupDTOs", {
    url: "taskGroups",
    query: { taskAspect: "limit" },
  });

/** The transactions that limits can be set for. */
export const fetchTransactions = (): Promise<readonly { id: string; name: string }[]> =>
  fetchList("taskList", {
    url: "resourceTasks",
    query: { aspects: "limit", view: "list" },
  });

/** Who has asked for something that waits for approval. */
export interface Requested {
  transactionId: string;
  creationDate: string;
  createdByDetails: { firstName: string; lastName: string };
}
