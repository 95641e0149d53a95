import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Amount } from "@/records/values";

/** A part of the company as its virtual accounts know it. Codes are the keys of their texts. */
export interface VirtualEntity {
  virtualEntityId: string;
  virtualEntityName: string;
  entityType: "corporate" | "individual";
  identificationType: string;
  identificationNumber: string;
  taxIdentificationNumber: string;
  kycRequired: boolean;
  kycStatus: string;
  kycReference: string;
  lastKycDate: string;
  statementPreference: string;
  frequency: string;
  /** When the next statement is due. */
  dueOn: string;
  mobile: string;
  email: string;
}

/** With what the bank knows of it. */
export interface StoredEntity extends VirtualEntity {
  realCustomerNo: string;
  recordStat: "active" | "closed";
  creationDate: string;
  /** In the currencies of its accounts. */
  availableBalances: Amount[];
  mappedVirtualAccounts: number;
}

export async function searchEntities(criteria: { virtualEntityId: string; virtualEntityName: string }): Promise<StoredEntity[]> {
  const { jsonNode }: { jsonNode: { data?: StoredEntity[] } } = await baseService.fetch({
    url: "virtualEntities",
    query: criteria,
    apiType: "extended",
  });
  return jsonNode.data ?? [];
}

export async function fetchEntity(virtualEntityId: string): Promise<StoredEntity> {
  const { jsonNode }: { jsonNode: { data: StoredEntity } } = await baseService.fetch(
    { url: "virtualEntities/{virtualEntityId}", apiType: "extended" },
    { virtualEntityId },
  );
  return jsonNode.data;
}

export function saveEntity(entity: VirtualEntity, isNew: boolean): Promise<Answer> {
  const { virtualEntityId } = entity;
  const data = JSON.stringify(entity);
  return isNew
    ? baseService.add({ url: "virtualEntities", apiType: "extended", data })
    : baseService.update({ url: "virtualEntities/{virtualEntityId}", apiType: "extended", data }, { virtualEntityId });
}

export const deleteEntity = (virtualEntityId: string): Promise<Answer> =>
  baseService.remove({ url: "virtualEntities/{virtualEntityId}", apiType: "extended" }, { virtualEntityId });
