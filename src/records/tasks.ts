import { fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";

export interface TaskGroup {
  id: string;
  name: string;
  description: string;
  taskDTOs: { id: string; name: string }[];
}

/** Lists the groups of transactions that limits can be set for, or searches for groups. */
export const fetchTaskGroups = (
  query: { taskAspect: "limit" } | { name: string; description: string } = { taskAspect: "limit" },
): Promise<readonly TaskGroup[]> => fetchOnlyList({ url: "taskGroups", query, lists: ["taskDTOs"] });

export const fetchTaskGroup = (name: string): Promise<TaskGroup> =>
  fetchRecord("taskGroupDTO", { url: "taskGroups/{name}", lists: ["taskDTOs"] }, { name });

/** Something that the bank can do about a transaction besides carrying it out, e.g. checking limits, and whether it does. */
export interface TaskAspect {
  taskAspect:
    | "grace-period"
    | "account-access"
    | "working-window"
    | "account-relationship"
    | "limit"
    | "approval"
    | "audit"
    | "blackout"
    | "2fa"
    | "ereceipt"
    | "maintenance"
    | "currency-config"
    | "purpose-mapping"
    | (string & {});
  enabled: boolean;
}

/** A transaction of the catalogue, or a group of them. */
export interface CatalogueTask {
  id: string;
  name: string;
  childTasks?: CatalogueTask[];
  aspects?: TaskAspect[];
}

/** Returns all transactions of a tree in one list, whatever the depth of its groups. */
export const tasksIn = (tasks: readonly CatalogueTask[]): CatalogueTask[] =>
  tasks.flatMap((task) => (task.childTasks?.length ? tasksIn(task.childTasks) : task));

interface TaskCriteria {
  /** The setting that the listed transactions have to support. */
  aspects?: "limit" | "approval" | "audit" | "2fa" | "purpose-mapping";
  taskType?: string;
  accessModule?: string;
  /** `list`: without groups, `hierarchy`: as a tree. */
  view?: "list" | "hierarchy";
}

/** Lists the transactions in the bank's catalogue. */
export const fetchCatalogueTasks = (criteria: TaskCriteria): Promise<CatalogueTask[]> =>
  fetchList("taskList", { url: "resourceTasks", query: { ...criteria } });

/** The transactions that limits can be set for. */
export const fetchLimitedTasks = (): Promise<readonly CatalogueTask[]> => fetchCatalogueTasks({ aspects: "limit", view: "list" });
