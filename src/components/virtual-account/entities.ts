import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { StoredVirtualEntity, VirtualEntity } from "@/records/virtual-accounts";

export async function searchEntities(criteria: { virtualEntityId: string; virtualEntityName: string }): Promise<StoredVirtualEntity[]> {
  const { jsonNode }: { jsonNode: { data?: StoredVirtualEntity[] } } = await baseService.fetch({
    url: "virtualEntities",
    query: criteria,
    apiType: "extended",
  });
  return jsonNode.data ?? [];
}

export const oneEntity = { url: "virtualEntities/{virtualEntityId}", apiType: "extended" } as const;

export async function fetchEntity(virtualEntityId: string): Promise<StoredVirtualEntity> {
  const { jsonNode }: { jsonNode: { data: StoredVirtualEntity } } = await baseService.fetch(oneEntity, { virtualEntityId });
  return jsonNode.data;
}

export function saveEntity(entity: VirtualEntity, isNew: boolean): Promise<Answer> {
  const { virtualEntityId } = entity;
  const data = JSON.stringify(entity);
  return isNew
    ? baseService.add({ url: "virtualEntities", apiType: "extended", data })
    : baseService.update({ ...oneEntity, data }, { virtualEntityId });
}

export const deleteEntity = (virtualEntityId: string): Promise<Answer> => baseService.remove(oneEntity, { virtualEntityId });
