import { fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";

export interface TaskGroup {
  id: string;
  name: string;
  description: string;
  taskDTOs: { id: string; name: string }[];
}

/** The groups that limits can be set for, unless others are looked for. */
export const fetchTaskGroups = (
  query: { taskAspect: "limit" } | { name: string; description: string } = { taskAspect: "limit" },
): Promise<readonly TaskGroup[]> => fetchOnlyList({ url: "taskGroups", query, lists: ["taskDTOs"] });

export const fetchTaskGroup = (name: string): Promise<TaskGroup> =>
  fetchRecord("taskGroupDTO", { url: "taskGroups/{name}", lists: ["taskDTOs"] }, { name });

/** What the bank does about a transaction besides carrying it out, and whether it does. */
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

/** The transactions of a tree, which may have groups of any depth. */
export const tasksIn = (tasks: readonly CatalogueTask[]): CatalogueTask[] =>
  tasks.flatMap((task) => (task.childTasks?.length ? tasksIn(task.childTasks) : task));

interface TaskCriteria {
  /** What can be set for the transactions. */
  aspects?: "limit" | "approval" | "audit" | "2fa" | "purpose-mapping";
  taskType?: string;
  accessModule?: string;
  /** Without groups, or as a tree. */
  view?: "list" | "hierarchy";
}

/** What can be done at the bank, as its catalogue has it. */
export const fetchCatalogueTasks = (criteria: TaskCriteria): Promise<CatalogueTask[]> =>
  fetchList("taskList", { url: "resourceTasks", query: { ...criteria } });

/** The transactions that limits can be set for. */
export const fetchLimitedTasks = (): Promise<readonly CatalogueTask[]> => fetchCatalogueTasks({ aspects: "limit", view: "list" });
