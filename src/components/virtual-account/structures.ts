import { containsText } from "@/base-models/contains-text";
import { emptyToNull } from "@/base-models/left-out";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { flattenTree } from "@/base-models/tree";
import {
  fetchVirtualStructures,
  type ListedVirtualStructure,
  type StoredVirtualStructure,
  type VirtualBalance,
  type VirtualStructure,
} from "@/records/virtual-accounts";
import { anyAccount, searchAccounts } from "./accounts";
import { linksOf } from "./structure-tree";
import { nls } from "./virtual-structure-tree-view.texts";

interface StructureSearch {
  structureCode: string;
  structureDesc: string;
  headerAccountNo: string;
  realAccountNo: string;
  /** The number of any account in the structure. */
  accountNumber: string;
  accountName: string;
}

/**
 * Searches for structures. The bank can't search by the accounts in them, so the app finds these accounts first and reads from them which
 * structure they belong to.
 */
export async function searchStructures(criteria: StructureSearch): Promise<ListedVirtualStructure[]> {
  const { accountNumber: virtualAccountNo, accountName: virtualAccountName, headerAccountNo, ...query } = criteria;
  const [found, members] = await Promise.all([
    fetchVirtualStructures(query),
    virtualAccountNo || virtualAccountName ? searchAccounts({ ...anyAccount(), virtualAccountNo, virtualAccountName }) : undefined,
  ]);
  return found.filter(
    (one) =>
      containsText(one.headerAccountNo, headerAccountNo) &&
      (!members || members.some(({ structureCode }) => structureCode === one.structureCode)),
  );
}

/** Reads a structure with its accounts. The dashboard designer shows a sample instead. */
export const fetchStoredStructure = (id: string): Promise<StoredVirtualStructure> =>
  fetchRecord(
    "data",
    {
      url: "virtualAccounts/structures/{id}/overview",
      version: "ext/v1",
      mockedUrl: "design-dashboard/data/virtual-account-management/structure-details",
    },
    { id },
  );

/** Reads a structure in the format in which it is sent. */
export async function fetchStructure(structureCode: string): Promise<VirtualStructure> {
  const { structureDesc, realAccountNo, accountGroupId = "", interestCalcReqd, accounts } = await fetchStoredStructure(structureCode);
  return {
    structureCode,
    structureDesc,
    realAccountNo: realAccountNo?.value ?? "",
    accountGroupId,
    interestCalcReqd,
    accounts: linksOf(accounts),
  };
}

export const fetchBalanceDetails = (id: string, virtualAccountNo: string): Promise<VirtualBalance> =>
  fetchRecord(
    "data",
    { url: "virtualAccounts/structures/{id}/accounts/{virtualAccountNo}/balance", version: "ext/v1" },
    { id, virtualAccountNo },
  );

export const oneStructure = { url: "virtualAccounts/structures/{id}", version: "ext/v1" } as const;

export async function saveStructure(structure: VirtualStructure, isNew: boolean): Promise<Answer> {
  const { structureCode: id } = structure;
  const body = emptyToNull(structure);
  if (isNew) return baseService.add({ url: "virtualAccounts/structures", version: "ext/v1", dedupeKey: [id], body });
  return baseService.update({ ...oneStructure, body }, { id });
}

/** Deletes a structure. The app only sends this if the accounts below its header hold no money. */
export async function deleteStructure({ structureCode: id, accounts }: StoredVirtualStructure): Promise<Answer | undefined> {
  const holds = flattenTree(accounts).some(({ parent, account }) => parent && account.availableBal);
  if (!holds) return baseService.remove(oneStructure, { id });
  showMessages(null, [nls.zeroBalanceError]);
  return undefined;
}
