/*
 * Searches, reads, saves and deletes groups of virtual accounts. A search reads all groups from
 * the bank call and compares them here, while the other calls address one group through oneGroup
 * or, for a new one, the collection's URL.
 */
import { containsText } from "@/base-models/contains-text";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { fetchVirtualAccountGroups, type StoredVirtualAccountGroup, type VirtualAccountGroup } from "@/records/virtual-accounts";

/** Returns the groups whose number or name contains a text. */
export const searchGroups = async (text = ""): Promise<StoredVirtualAccountGroup[]> =>
  (await fetchVirtualAccountGroups()).filter(
    ({ accountGroupId, accountGroupName }) => containsText(accountGroupId, text) || containsText(accountGroupName, text),
  );

export const oneGroup = { url: "multiccyaccountgroups/{accountGroupId}", version: "ext/v1" } as const;

export const fetchGroup = (accountGroupId: string): Promise<StoredVirtualAccountGroup> =>
  fetchRecord("data", { ...oneGroup, lists: ["accounts"] }, { accountGroupId });

/**
 * The caller decides with isNew, as a group has its id even before it is first saved. Only a new
 * group is sent with a dedupeKey.
 */
export function saveGroup(group: VirtualAccountGroup, isNew: boolean): Promise<Answer> {
  const { accountGroupId } = group;
  const body = emptyToNull(group);
  return isNew
    ? baseService.add({ url: "multiccyaccountgroups", version: "ext/v1", dedupeKey: [accountGroupId], body })
    : baseService.update({ ...oneGroup, body }, { accountGroupId });
}

/**
 * The remarks travel in the query, beside the id in the path.
 */
export const deleteGroup = (accountGroupId: string, remarks: string): Promise<Answer> =>
  baseService.remove({ ...oneGroup, query: { remarks } }, { accountGroupId });
