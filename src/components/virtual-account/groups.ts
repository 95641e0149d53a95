import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { StoredVirtualAccountGroup, VirtualAccountGroup } from "@/records/virtual-accounts";

export async function searchGroups(text = ""): Promise<StoredVirtualAccountGroup[]> {
  const { jsonNode }: { jsonNode: { data?: StoredVirtualAccountGroup[] } } = await baseService.fetch({
    url: "multiccyaccountgroups",
    query: { text },
    apiType: "extended",
  });
  return jsonNode.data ?? [];
}

export const oneGroup = { url: "multiccyaccountgroups/{accountGroupId}", apiType: "extended" } as const;

export async function fetchGroup(accountGroupId: string): Promise<StoredVirtualAccountGroup> {
  const { jsonNode }: { jsonNode: { data: StoredVirtualAccountGroup } } = await baseService.fetch(oneGroup, { accountGroupId });
  return jsonNode.data;
}

export function saveGroup(group: VirtualAccountGroup, isNew: boolean): Promise<Answer> {
  const { accountGroupId } = group;
  const data = JSON.stringify(group);
  return isNew
    ? baseService.add({ url: "multiccyaccountgroups", apiType: "extended", data })
    : baseService.update({ ...oneGroup, data }, { accountGroupId });
}

export const deleteGroup = (accountGroupId: string, remarks: string): Promise<Answer> =>
  baseService.remove({ ...oneGroup, query: { remarks } }, { accountGroupId });
