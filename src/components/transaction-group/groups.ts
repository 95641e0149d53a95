/*
 * Reads, saves and deletes transaction groups at the bank. Reading turns the bank's task objects
 * into plain ids for the form, while saving expects them as objects again, so the caller converts
 * them back into a SentGroup.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchTaskGroup, type TaskGroup } from "@/records/tasks";

export interface TransactionGroup {
  /** The group's code. */
  name: string;
  description: string;
  tasks: string[];
  isNew?: boolean;
}

const groupOf = ({ name, description, taskDTOs }: TaskGroup): TransactionGroup => ({
  name,
  description,
  tasks: taskDTOs.map(({ id }) => id),
});

export const oneGroup = { url: "taskGroups/{name}" } as const;

export const fetchGroup = async (name: string): Promise<TransactionGroup> => groupOf(await fetchTaskGroup(name));

export interface SentGroup {
  name: string;
  description: string;
  taskDTOs?: { id: string }[];
}

/**
 * A new group is posted to the collection; an existing one is addressed by its name, which
 * therefore can't be changed here.
 */
export function saveGroup(group: SentGroup, isNew: boolean): Promise<Answer> {
  return isNew
    ? baseService.add({ url: "taskGroups", body: group })
    : baseService.update({ ...oneGroup, body: group }, { name: group.name });
}

export const deleteGroup = (name: string): Promise<Answer> => baseService.remove(oneGroup, { name });
