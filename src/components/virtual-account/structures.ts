import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { ListedVirtualStructure, StoredVirtualStructure, VirtualBalance, VirtualStructure } from "@/records/virtual-accounts";

export interface StructureSearch {
  structureCode: string;
  structureDesc: string;
  headerAccountNo: string;
  realAccountNo: string;
}

export async function searchStructures(criteria: StructureSearch): Promise<ListedVirtualStructure[]> {
  const { jsonNode }: { jsonNode: { data?: ListedVirtualStructure[] } } = await baseService.fetch({
    url: "virtualAccounts/structureCodes",
    query: { ...criteria },
    apiType: "extended",
  });
  return jsonNode.data ?? [];
}

/** Also for the widget, whose designer sees a sample. */
export async function viewStructure(id: string): Promise<StoredVirtualStructure> {
  const { jsonNode }: { jsonNode: { data: StoredVirtualStructure } } = await baseService.fetchWidget(
    {
      url: "virtualAccounts/structures/{id}/overview",
      apiType: "extended",
      mockedUrl: "design-dashboard/data/virtual-account-management/structure-details",
    },
    { id },
  );
  return jsonNode.data;
}

export async function fetchBalanceDetails(id: string, virtualAccountNo: string): Promise<VirtualBalance> {
  const { jsonNode }: { jsonNode: { data: VirtualBalance } } = await baseService.fetch(
    { url: "virtualAccounts/structures/{id}/accounts/{virtualAccountNo}/balance", apiType: "extended" },
    { id, virtualAccountNo },
  );
  return jsonNode.data;
}

export const oneStructure = { url: "virtualAccounts/structures/{id}", apiType: "extended" } as const;

export function saveStructure(structure: VirtualStructure, isNew: boolean): Promise<Answer> {
  const data = JSON.stringify(structure);
  return isNew
    ? baseService.add({ url: "virtualAccounts/structures", apiType: "extended", data })
    : baseService.update({ ...oneStructure, data }, { id: structure.structureCode });
}

export const deleteStructure = (id: string): Promise<Answer> => baseService.remove(oneStructure, { id });
