/*
 * Reads and saves groups of touch points. The bank returns a group with whole touch points but
 * takes it back with their IDs, so reading converts them.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchTouchPointGroup, type TouchPoint } from "@/records/touch-points";

/** A group of touch points as it is sent. It lists its touch points by ID. */
export interface Group {
  accessPointGroupId: string;
  description: string;
  type: TouchPoint["type"];
  accessPoints?: string[];
  isNew?: boolean;
}

export const oneGroup = { url: "accessPointGroups/{id}" } as const;

export async function fetchGroup(id: string): Promise<Group> {
  const { description, type, accessPoints } = await fetchTouchPointGroup(id);
  return { accessPointGroupId: id, description, type, accessPoints: accessPoints.map((point) => point.id) };
}

/**
 * `isNew` only decides between adding and updating, and is kept out of the body. An update has the
 * ID both in its address and in its body.
 */
export function saveGroup({ isNew, ...group }: Group): Promise<Answer> {
  return isNew
    ? baseService.add({ url: "accessPointGroups", body: group })
    : baseService.update({ ...oneGroup, body: group }, { id: group.accessPointGroupId });
}
