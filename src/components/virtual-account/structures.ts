import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import type { ListedVirtualStructure, StoredVirtualStructure, VirtualBalance, VirtualStructure } from "@/records/virtual-accounts";

interface StructureSearch {
  structureCode: string;
  structureDesc: string;
  headerAccountNo: string;
  realAccountNo: string;
}

export const searchStructures = (criteria: StructureSearch): Promise<ListedVirtualStructure[]> =>
  fetchList("data", {
    url: "virtualAccounts/structureCodes",
    query: { ...criteria },
    apiType: "extended",
  });

/** Also for the widget, whose designer sees a sample. */
export const viewStructure = (id: string): Promise<StoredVirtualStructure> =>
  fetchRecord(
    "data",
    {
      url: "virtualAccounts/structures/{id}/overview",
      apiType: "extended",
      mockedUrl: "design-dashboard/data/virtual-account-management/structure-details",
    },
    { id },
  );

export const fetchBalanceDetails = (id: string, virtualAccountNo: string): Promise<VirtualBalance> =>
  fetchRecord(
    "data",
    { url: "virtualAccounts/structures/{id}/accounts/{virtualAccountNo}/balance", apiType: "extended" },
    { id, virtualAccountNo },
  );

export const oneStructure = { url: "virtualAccounts/structures/{id}", apiType: "extended" } as const;

export function saveStructure(structure: VirtualStructure, isNew: boolean): Promise<Answer> {
  const data = JSON.stringify(structure);
  return isNew
    ? baseService.add({ url: "virtualAccounts/structures", apiType: "extended", data })
    : baseService.update({ ...oneStructure, data }, { id: structure.structureCode });
}

export const deleteStructure = (id: string): Promise<Answer> => baseService.remove(oneStructure, { id });
