import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Amount, Identifier } from "@/records/values";

/** Real accounts of several currencies under one virtual number. */
export interface AccountGroup {
  accountGroupId: string;
  accountGroupName: string;
  /** That of the account which is set as default. */
  defaultCurrency: string;
  accounts: { currency: string; realAccountNo: string }[];
}

export interface StoredGroup extends Omit<AccountGroup, "accounts"> {
  realCustomerNo: string;
  recordStat: "active" | "closed";
  creationDate: string;
  accounts: { currency: string; realAccountNo: Identifier; availableBalance: Amount }[];
}

export async function searchGroups(text = ""): Promise<StoredGroup[]> {
  const { jsonNode }: { jsonNode: { data?: StoredGroup[] } } = await baseService.fetch({
    url: "multiccyaccountgroups",
    query: { text },
    apiType: "extended",
  });
  return jsonNode.data ?? [];
}

export async function fetchGroup(accountGroupId: string): Promise<StoredGroup> {
  const { jsonNode }: { jsonNode: { data: StoredGroup } } = await baseService.fetch(
    { url: "multiccyaccountgroups/{accountGroupId}", apiType: "extended" },
    { accountGroupId },
  );
  return jsonNode.data;
}

export function saveGroup(group: AccountGroup, isNew: boolean): Promise<Answer> {
  const { accountGroupId } = group;
  const data = JSON.stringify(group);
  return isNew
    ? baseService.add({ url: "multiccyaccountgroups", apiType: "extended", data })
    : baseService.update({ url: "multiccyaccountgroups/{accountGroupId}", apiType: "extended", data }, { accountGroupId });
}

export const deleteGroup = (accountGroupId: string, remarks: string): Promise<Answer> =>
  baseService.remove({ url: "multiccyaccountgroups/{accountGroupId}", query: { remarks }, apiType: "extended" }, { accountGroupId });
