import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { TaskGroup } from "@/records/transactions";

export interface TransactionGroup {
  /** Its code. */
  name: string;
  description: string;
  tasks: string[];
  isNew?: boolean;
}

export const searchGroups = (criteria: { name: string; description: string }): Promise<readonly TaskGroup[]> =>
  fetchOnlyList({ url: "taskGroups", query: criteria });

const groupOf = ({ name, description, taskDTOs }: TaskGroup): TransactionGroup => ({
  name,
  description,
  tasks: taskDTOs.map(({ id }) => id),
});

export const oneGroup = { url: "taskGroups/{name}" } as const;

export async function fetchGroup(name: string): Promise<TransactionGroup> {
  const { taskGroupDTO }: { taskGroupDTO: TaskGroup } = await baseService.fetch(oneGroup, { name });
  return groupOf(taskGroupDTO);
}

export interface SentGroup {
  name: string;
  description: string;
  taskDTOs?: { id: string }[];
}

export function saveGroup(group: SentGroup, isNew: boolean): Promise<Answer> {
  return isNew
    ? baseService.add({ url: "taskGroups", body: group })
    : baseService.update({ ...oneGroup, body: group }, { name: group.name });
}

export const deleteGroup = (name: string): Promise<Answer> => baseService.remove(oneGroup, { name });
