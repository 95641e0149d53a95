import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { DashboardContext } from "@/framework/dashboard-context";
import { fetchOwnParty } from "@/records/parties";
import {
  fetchRemitterIds,
  fetchVirtualAccountGroups,
  fetchVirtualAccounts,
  fetchVirtualEntities,
  fetchVirtualStructures,
  type ListedVirtualStructure,
  type StoredRemitterId,
  type StoredVirtualAccount,
  type StoredVirtualAccountGroup,
  type StoredVirtualEntity,
  type VirtualAccountBalance,
  type VirtualAccountLinkage,
} from "@/records/virtual-accounts";

const samples = "design-dashboard/data/virtual-account-management";
const entitySample = `${samples}/virtual-entity-summary/virtual-entities-summary`;
const accountSample = `${samples}/virtual-account-summary`;

/** A whole list: the largest of its records can stand anywhere in it. */
const all = { limit: "1000", offset: "0" };

interface Node<T> {
  data?: T[];
}

/** The company whose virtual accounts are read. */
export const customerOf = ({ userData }: DashboardContext): string => userData.userProfile?.partyId.value ?? "";

/** The virtual entities that can be chosen, as options. */
export async function getEntityListSummary(realCustomerNo: string): Promise<{ value: string; label: string }[]> {
  const found = await fetchVirtualEntities({ realCustomerNo, ...all, recordStat: "active" }, entitySample);
  return found.map(({ virtualEntityId, virtualEntityName }) => ({
    value: virtualEntityId,
    label: `${virtualEntityName} ${virtualEntityId}`,
  }));
}

export async function fetchCurrency(): Promise<{ value: string; label: string }[]> {
  const currencies: { code: string }[] = await fetchOnlyList({
    url: "currencies",
    query: all,
    apiType: "extended",
    mockedUrl: entitySample,
  });
  return currencies.map(({ code }) => ({ value: code, label: code }));
}

interface Filter {
  realCustomerNo: string;
  virtualEntityId: string;
  currency: string;
}

/** The active accounts of an entity in a currency. */
export const fetchVirtualAccountSummaryList = (
  { realCustomerNo, virtualEntityId, currency }: Filter,
  taskCode?: string,
): Promise<VirtualAccountBalance[]> =>
  fetchList("data", {
    url: "virtualAccounts/summary",
    query: { realCustomerNo, virtualEntityId, ...all, status: "active", currency, taskCode: taskCode || undefined },
    apiType: "extended",
    mockedUrl: accountSample,
  });

export type Position = VirtualAccountBalance & Partial<StoredVirtualAccount>;

/** All virtual accounts at once: positions are counted. What the accounts are called, their own list says. */
export async function fetchPositions(filter: Filter): Promise<Position[]> {
  const how = { apiType: "extended", mockedUrl: accountSample } as const;
  const { realCustomerNo } = filter;
  const [balances, accounts] = await Promise.all([
    fetchList<VirtualAccountBalance>("data", { url: "virtualAccounts/summary", query: { ...filter, status: "active" }, ...how }),
    unlessFailed(() => fetchVirtualAccounts({ realCustomerNo, status: "active", ...all }, accountSample), []),
  ]);
  return balances.map((one) => ({ ...accounts.find(({ virtualAccountNo }) => virtualAccountNo === one.virtualAccountNo), ...one }));
}

/** The five accounts of a currency that hold most. Of equal ones the bank's first comes first. */
export const largestOf = (accounts: readonly VirtualAccountBalance[], currency: string): VirtualAccountBalance[] =>
  accounts
    .filter((account) => account.currency === currency)
    .toSorted((one, other) => other.availableBal - one.availableBal)
    .slice(0, 5);

interface DatedBalances {
  virtualAccountNo: string;
  currency: string;
  balances: { valueDate: string; availableBal: number }[];
}

interface BalanceRequest {
  virtualAccounts: { virtualAccountNo: string; virtualAccountCcy: string }[];
  fromDate: string;
  toDate: string;
}

export async function fetchVirtualAccountBalanceDetails(record: BalanceRequest): Promise<DatedBalances[]> {
  const answer: Node<DatedBalances> = await baseService.add({
    url: "virtualAccounts/valueDatedBalances",
    apiType: "extended",
    body: record,
    onlyAsks: true,
  });
  return answer.data ?? [];
}

interface CurrencyPosition {
  currency: string;
  numberOfVirtualAccounts: number;
  availableBal: number;
}

export const fetchCurrencySummary = (realCustomerNo: string, virtualEntityId: string, product: string): Promise<CurrencyPosition[]> =>
  fetchList("data", {
    url: "virtualAccounts/currencyPosition",
    query: { realCustomerNo, virtualEntityId, product, status: "active", ...all },
    apiType: "extended",
    mockedUrl: accountSample,
  });

/** The virtual accounts of one real account. */
export const fetchMappedTo = (realCustomerNo: string, realAccountNo: string): Promise<StoredVirtualAccount[]> =>
  fetchVirtualAccounts(
    { realCustomerNo, realAccountNo, realAcclinkage: "", status: "active", ...all },
    `${samples}/account-balances/virtual-account-summary`,
  );

/** The structures that a real account or a group of them serves. */
export const fetchLinkedStructures = (
  realCustomerNo: string,
  { realAccountNo = "", accountGroupId = "" }: { realAccountNo?: string; accountGroupId?: string },
): Promise<ListedVirtualStructure[]> => fetchVirtualStructures({ realCustomerNo, realAccountNo, accountGroupId, status: "active", ...all });

export async function fetchVirtualMultiCurrencyAccounts(realCustomerNo: string): Promise<StoredVirtualAccountGroup[]> {
  const found = await fetchVirtualAccountGroups({ realCustomerNo, ...all });
  return found.filter(({ recordStat }) => recordStat === "active");
}

/** The structures that can be looked at. */
export async function fetchVirtualStructureList(realCustomerNo: string): Promise<ListedVirtualStructure[]> {
  const found = await fetchVirtualStructures({ realCustomerNo, structureCode: "", structureDesc: "", ...all });
  return found.filter(({ status }) => status !== "close");
}

export interface EntityCount {
  virtualEntityId: string;
  virtualEntityName: string;
  mappedVirtualAccounts: number;
}

export const fetchEntityCounts = (realCustomerNo: string): Promise<EntityCount[]> =>
  fetchList("data", {
    url: "virtualEntities/summary",
    query: { realCustomerNo },
    apiType: "extended",
    mockedUrl: entitySample,
  });

export const getEntityList = (realCustomerNo: string, virtualEntityId: string): Promise<StoredVirtualEntity[]> =>
  fetchVirtualEntities({ realCustomerNo, virtualEntityId, ...all }, `${samples}/virtual-entity-summary/virtual-entities`);

/** How many accounts of an entity are linked in a way. */
export async function countLinked(realCustomerNo: string, virtualEntityId: string, realAccLinkage: VirtualAccountLinkage): Promise<number> {
  const found: VirtualAccountBalance[] = await fetchList("data", {
    url: "virtualAccounts/summary",
    query: { realCustomerNo, realAccLinkage, virtualEntityId, ...all },
    apiType: "extended",
    mockedUrl: accountSample,
  });
  return found.length;
}

/** The name of the company behind the virtual entities. */
export async function getRealEntityAddress(): Promise<string> {
  const { personalDetails } = await fetchOwnParty({ mockedUrl: `${samples}/party` });
  return personalDetails.fullName;
}

export async function fetchRemitterIdentifiersList(realCustomerNo: string): Promise<StoredRemitterId[]> {
  const found = await fetchRemitterIds({ realCustomerNo, ...all });
  return found.filter(({ status }) => status !== "close");
}
