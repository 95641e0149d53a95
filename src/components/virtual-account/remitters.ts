import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { RemitterId, StoredRemitterId } from "@/records/virtual-accounts";

export interface RemitterList {
  remitterListId: string;
  remitterListName: string;
}

export interface RemitterSearch {
  remitterListId: string;
  remitterListName: string;
  remitterId: string;
}

export async function searchRemitterIds(criteria: RemitterSearch): Promise<StoredRemitterId[]> {
  const { jsonNode }: { jsonNode: { data?: StoredRemitterId[] } } = await baseService.fetch({
    url: "virtualIdentifiers",
    query: { ...criteria },
    apiType: "extended",
  });
  return jsonNode.data ?? [];
}

export const oneIdentifier = { url: "virtualIdentifiers/{id}", apiType: "extended" } as const;

export async function fetchRemitterId(id: string): Promise<StoredRemitterId> {
  const { jsonNode }: { jsonNode: { data: StoredRemitterId } } = await baseService.fetch(oneIdentifier, { id });
  return jsonNode.data;
}

/** The lists to which the user may add. */
export async function fetchRemitterLists(): Promise<RemitterList[]> {
  const { jsonNode }: { jsonNode: { data?: RemitterList[] } } = await baseService.fetch({
    url: "virtualIdentifiers/lists",
    apiType: "extended",
  });
  return jsonNode.data ?? [];
}

export interface NewRemitterIds {
  remitterListId: string;
  remitterIds: RemitterId[];
}

export const createRemitterIds = (data: NewRemitterIds): Promise<Answer> =>
  baseService.add({ url: "virtualIdentifiers", apiType: "extended", data: JSON.stringify(data) });

export const changeRemitterId = ({ id, validFrom, validTo, reconciliationInformation, additionalInformation, status }: StoredRemitterId) =>
  baseService.update<Answer, "virtualIdentifiers/{id}">(
    {
      url: "virtualIdentifiers/{id}",
      apiType: "extended",
      data: JSON.stringify({ validFrom, validTo, reconciliationInformation, additionalInformation, status }),
    },
    { id },
  );

export const deleteRemitterId = (id: string): Promise<Answer> => baseService.remove(oneIdentifier, { id });
