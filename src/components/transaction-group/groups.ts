import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { TaskGroup } from "@/records/transactions";

export interface TransactionGroup {
  /** Its code. */
  name: string;
  description: string;
  tasks: string[];
  isNew?: boolean;
}

export const searchGroups = (criteria: { name: string; description: string }): Promise<readonly TaskGroup[]> =>
  fetchList("taskGroupDTOs", { url: "taskGroups", query: criteria });

export const groupOf = ({ name, description, taskDTOs }: Pick<TaskGroup, "name" | "description" | "taskDTOs">): TransactionGroup => ({
  name,
  description,
  tasks: taskDTOs.map(({ id }) => id),
});

export async function fetchGroup(id: string): Promise<TransactionGroup> {
  const { taskGroupDTO }: { taskGroupDTO: TaskGroup } = await baseService.fetch({ url: "taskGroups/{id}" }, { id });
  return groupOf(taskGroupDTO);
}

export function saveGroup({ name, description, tasks, isNew }: TransactionGroup): Promise<Answer> {
  const data = JSON.stringify({ name, description, taskDTOs: tasks.map((id) => ({ id })) });
  return isNew ? baseService.add({ url: "taskGroups", data }) : baseService.update({ url: "taskGroups/{name}", data }, { name });
}

export const deleteGroup = (name: string): Promise<Answer> => baseService.remove({ url: "taskGroups/{name}" }, { name });
