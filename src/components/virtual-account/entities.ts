/*
 * Searches, reads, saves and deletes virtual entities. The calls for one entity share oneEntity,
 * whose placeholder is filled with the entity's id.
 */
import { containsText } from "@/base-models/contains-text";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { fetchVirtualEntities, type StoredVirtualEntity, type VirtualEntity } from "@/records/virtual-accounts";

interface EntitySearch {
  virtualEntityId: string;
  virtualEntityName: string;
}

/**
 * The id goes to the bank as a query, and the name is compared here, on the entities that come
 * back.
 */
export const searchEntities = async ({ virtualEntityId, virtualEntityName }: EntitySearch): Promise<StoredVirtualEntity[]> =>
  (await fetchVirtualEntities({ virtualEntityId })).filter((entity) => containsText(entity.virtualEntityName, virtualEntityName));

export const oneEntity = { url: "virtualEntities/{virtualEntityId}", version: "ext/v1" } as const;

export const fetchEntity = (virtualEntityId: string): Promise<StoredVirtualEntity> => fetchRecord("data", oneEntity, { virtualEntityId });

export function saveEntity(entity: VirtualEntity, isNew: boolean): Promise<Answer> {
  const { virtualEntityId } = entity;
  // The id is taken from the entity itself, so an update addresses the same entity that its body
  // describes.
  const body = emptyToNull(entity);
  return isNew
    ? baseService.add({ url: "virtualEntities", version: "ext/v1", body })
    : baseService.update({ ...oneEntity, body }, { virtualEntityId });
}

export const deleteEntity = (virtualEntityId: string): Promise<Answer> => baseService.remove(oneEntity, { virtualEntityId });
