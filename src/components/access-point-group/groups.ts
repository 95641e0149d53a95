import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { TouchPoint, TouchPointGroup } from "@/records/touch-points";

/** A group of touch points as it is sent: with its members' keys. */
export interface Group {
  accessPointGroupId: string;
  description: string;
  type: TouchPoint["type"];
  accessPoints?: string[];
  isNew?: boolean;
}

export const searchGroups = ({ code, description }: { code: string; description: string }): Promise<readonly TouchPointGroup[]> =>
  fetchList("accessPointGroupListDTO", {
    url: "accessPointGroups",
    query: { code, description },
  });

export const oneGroup = { url: "accessPointGroups/{id}" } as const;

export async function fetchGroup(id: string): Promise<Group> {
  const group: TouchPointGroup = await fetchRecord("accessPointGroupDTO", oneGroup, { id });
  const { description, type, accessPoints } = group;
  return { accessPointGroupId: id, description, type, accessPoints: accessPoints.map((point) => point.id) };
}

export function saveGroup({ isNew, ...group }: Group): Promise<Answer> {
  return isNew
    ? baseService.add({ url: "accessPointGroups", body: group })
    : baseService.update({ ...oneGroup, body: group }, { id: group.accessPointGroupId });
}
