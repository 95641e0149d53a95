import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { TreeNode } from "@/framework/elements/api/display/tree";
import type { Amount, Identifier } from "@/records/values";
import type { StoredVirtualAccount } from "./accounts";

/** What the bank tells of all structures. */
export interface StructureSummary {
  structureCode: string;
  structureDesc: string;
  realCustomerNo: string;
  headerAccountNo: string;
  /** The real account that serves it or, in its place, a group of them. */
  realAccountNo?: Identifier;
  accountGroupId?: string;
  interestCalcReqd: boolean;
  status: "open" | "active" | "close";
  creationDate: string;
  /** In the header account alone, and in all accounts together: in one sum for each currency. */
  availableBalance: Amount;
  totalBalances: Amount[];
  childAccounts: number;
}

export type LinkedAccount = Pick<
  StoredVirtualAccount,
  "virtualAccountNo" | "virtualAccountName" | "creationDate" | "currency" | "availableBal" | "virtualEntityName"
>;
export type StructureTree = TreeNode<LinkedAccount>;

export interface StoredVirtualStructure extends StructureSummary {
  accounts: StructureTree;
}

/** As it is sent: all accounts in one list, the header first, each of the others with the one above it. */
export interface VirtualStructure {
  structureCode: string;
  structureDesc: string;
  realAccountNo: string;
  accountGroupId: string;
  interestCalcReqd: boolean;
  accounts: { virtualAccountNo: string; parentAccountNo?: string }[];
}

/** What an account of a structure holds, and what comes from those below it. */
export interface BalanceDetails {
  virtualAccountNo: string;
  currency: string;
  ownBalance: number;
  childContributions: number;
  totalBalance: number;
  overdraftAmount: number;
  blockedAmount: number;
  unauthorizedDebit: number;
  unauthorizedCredit: number;
  blockedChildContributions: number;
  benefitFromPool: number;
  availableBalance: number;
  effectiveAvailableBalance: number;
  /** Also those that the account's own currency doesn't tell. */
  contributionsByCurrency: Amount[];
}

export interface StructureSearch {
  structureCode: string;
  structureDesc: string;
  headerAccountNo: string;
  realAccountNo: string;
}

export async function searchStructures(criteria: StructureSearch): Promise<StructureSummary[]> {
  const { jsonNode }: { jsonNode: { data?: StructureSummary[] } } = await baseService.fetch({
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

export async function fetchBalanceDetails(id: string, virtualAccountNo: string): Promise<BalanceDetails> {
  const { jsonNode }: { jsonNode: { data: BalanceDetails } } = await baseService.fetch(
    { url: "virtualAccounts/structures/{id}/accounts/{virtualAccountNo}/balance", apiType: "extended" },
    { id, virtualAccountNo },
  );
  return jsonNode.data;
}

export function saveStructure(structure: VirtualStructure, isNew: boolean): Promise<Answer> {
  const data = JSON.stringify(structure);
  return isNew
    ? baseService.add({ url: "virtualAccounts/structures", apiType: "extended", data })
    : baseService.update({ url: "virtualAccounts/structures/{id}", apiType: "extended", data }, { id: structure.structureCode });
}

export const deleteStructure = (id: string): Promise<Answer> =>
  baseService.remove({ url: "virtualAccounts/structures/{id}", apiType: "extended" }, { id });
