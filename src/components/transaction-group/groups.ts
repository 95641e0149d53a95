import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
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

export const fetchGroup = async (name: string): Promise<TransactionGroup> => groupOf(await fetchRecord("taskGroupDTO", oneGroup, { name }));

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
