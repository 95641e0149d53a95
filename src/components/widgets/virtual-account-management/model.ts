import { baseService } from "@/framework/base-models/service-base";
import type { DashboardContext } from "@/framework/dashboard-context";
import type {
  ListedVirtualStructure,
  StoredRemitterId,
  StoredVirtualAccount,
  StoredVirtualAccountGroup,
  StoredVirtualEntity,
} from "@/records/virtual-accounts";

const samples = "design-dashboard/data/virtual-account-management";
const entitySample = `${samples}/virtual-entity-summary/virtual-entities-summary`;
const accountSample = `${samples}/virtual-account-summary`;

/** A whole list: the largest of its records can stand anywhere in it. */
const all = { limit: "1000", offset: "0" };

interface Node<T> {
  jsonNode?: { data?: T[] };
}

/** The company whose virtual accounts are read. */
export const customerOf = ({ userData }: DashboardContext): string => userData.userProfile?.partyId.value ?? "";

/** The virtual entities that can be chosen, as options. */
export async function getEntityListSummary(realCustomerNo: string): Promise<{ value: string; label: string }[]> {
  const { jsonNode }: Node<StoredVirtualEntity> = await baseService.fetchWidget({
    url: "virtualEntities",
    query: { realCustomerNo, ...all, recordStat: "active" },
    apiType: "extended",
    mockedUrl: entitySample,
  });
  return (jsonNode?.data ?? []).map(({ virtualEntityId, virtualEntityName }) => ({
    value: virtualEntityId,
    label: `${virtualEntityName} ${virtualEntityId}`,
  }));
}

export async function fetchCurrency(): Promise<{ value: string; label: string }[]> {
  const { currencies = [] }: { currencies?: { code: string }[] } = await baseService.fetchWidget({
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
export async function fetchVirtualAccountSummaryList(
  { realCustomerNo, virtualEntityId, currency }: Filter,
  taskCode?: string,
): Promise<StoredVirtualAccount[]> {
  const { jsonNode }: Node<StoredVirtualAccount> = await baseService.fetchWidget({
    url: "virtualAccounts/summary",
    query: { realCustomerNo, virtualEntityId, ...all, status: "active", currency, taskCode: taskCode || undefined },
    apiType: "extended",
    mockedUrl: accountSample,
  });
  return jsonNode?.data ?? [];
}

/** All of them at once: positions are counted. */
export async function fetchPositions(filter: Filter): Promise<StoredVirtualAccount[]> {
  const { jsonNode }: Node<StoredVirtualAccount> = await baseService.fetchWidget({
    url: "virtualAccounts/summary",
    query: { ...filter, status: "active" },
    apiType: "extended",
    mockedUrl: accountSample,
  });
  return jsonNode?.data ?? [];
}

/** The five accounts of a currency that hold most. Of equal ones the bank's first comes first. */
export const largestOf = (accounts: readonly StoredVirtualAccount[], currency: string): StoredVirtualAccount[] =>
  accounts
    .filter((account) => account.currency === currency)
    .toSorted((one, other) => other.availableBal - one.availableBal)
    .slice(0, 5);

export interface DatedBalances {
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
  const { jsonNode }: Node<DatedBalances> = await baseService.add({
    url: "virtualAccounts/valueDatedBalances",
    apiType: "extended",
    data: JSON.stringify(record),
    onlyAsks: true,
  });
  return jsonNode?.data ?? [];
}

export interface CurrencyPosition {
  currency: string;
  numberOfVirtualAccounts: number;
  availableBal: number;
}

export async function fetchCurrencySummary(realCustomerNo: string, virtualEntityId: string, product: string): Promise<CurrencyPosition[]> {
  const { jsonNode }: Node<CurrencyPosition> = await baseService.fetchWidget({
    url: "virtualAccounts/currencyPosition",
    query: { realCustomerNo, virtualEntityId, product, status: "active", ...all },
    apiType: "extended",
    mockedUrl: accountSample,
  });
  return jsonNode?.data ?? [];
}

const balanceSamples = `${samples}/account-balances`;

/** The virtual accounts of one real account or, without one, of the company. */
export async function fetchVirtualAccountListSummary(realCustomerNo: string, realAccountNo?: string): Promise<StoredVirtualAccount[]> {
  const { jsonNode }: Node<StoredVirtualAccount> = await baseService.fetchWidget({
    url: realAccountNo ? "virtualAccounts" : "virtualAccounts/summary",
    query: { realCustomerNo, realAccountNo: realAccountNo || undefined, realAcclinkage: "", status: "active", ...all },
    apiType: "extended",
    mockedUrl: `${balanceSamples}/virtual-account-summary`,
  });
  return jsonNode?.data ?? [];
}

/** The structures that a real account or a group of them serves. */
export async function fetchLinkedStructures(
  realCustomerNo: string,
  { realAccountNo = "", accountGroupId = "" }: { realAccountNo?: string; accountGroupId?: string },
): Promise<ListedVirtualStructure[]> {
  const { jsonNode }: Node<ListedVirtualStructure> = await baseService.fetchWidget({
    url: "virtualAccounts/structureCodes",
    query: { realCustomerNo, realAccountNo, accountGroupId, status: "active", ...all },
    apiType: "extended",
    mockedUrl: `${balanceSamples}/virtual-account-structure`,
  });
  return jsonNode?.data ?? [];
}

export async function fetchVirtualMultiCurrencyAccounts(realCustomerNo: string): Promise<StoredVirtualAccountGroup[]> {
  const { jsonNode }: Node<StoredVirtualAccountGroup> = await baseService.fetchWidget({
    url: "multiccyaccountgroups",
    query: { realCustomerNo, ...all },
    apiType: "extended",
  });
  return (jsonNode?.data ?? []).filter(({ recordStat }) => recordStat === "active");
}

/** The structures that can be looked at. */
export async function fetchVirtualStructureList(realCustomerNo: string): Promise<ListedVirtualStructure[]> {
  const { jsonNode }: Node<ListedVirtualStructure> = await baseService.fetchWidget({
    url: "virtualAccounts/structureCodes",
    query: { realCustomerNo, structureCode: "", structureDesc: "", ...all },
    apiType: "extended",
    mockedUrl: `${balanceSamples}/virtual-account-structure`,
  });
  return (jsonNode?.data ?? []).filter(({ status }) => status !== "close");
}

export interface EntityCount {
  virtualEntityId: string;
  virtualEntityName: string;
  mappedVirtualAccounts: number;
}

export async function fetchEntityCounts(realCustomerNo: string): Promise<EntityCount[]> {
  const { jsonNode }: Node<EntityCount> = await baseService.fetchWidget({
    url: "virtualEntities/summary",
    query: { realCustomerNo },
    apiType: "extended",
    mockedUrl: entitySample,
  });
  return jsonNode?.data ?? [];
}

export async function getEntityList(realCustomerNo: string, virtualEntityId: string): Promise<StoredVirtualEntity[]> {
  const { jsonNode }: Node<StoredVirtualEntity> = await baseService.fetchWidget({
    url: "virtualEntities",
    query: { realCustomerNo, virtualEntityId, ...all },
    apiType: "extended",
    mockedUrl: `${samples}/virtual-entity-summary/virtual-entities`,
  });
  return jsonNode?.data ?? [];
}

/** The accounts of one entity, or of all, however they are linked. */
export async function fetchMappedAccounts(realCustomerNo: string, virtualEntityId = ""): Promise<StoredVirtualAccount[]> {
  const { jsonNode }: Node<StoredVirtualAccount> = await baseService.fetchWidget({
    url: "virtualAccounts/summary",
    query: { realCustomerNo, realAccLinkage: "", virtualEntityId, ...all },
    apiType: "extended",
    mockedUrl: accountSample,
  });
  return (jsonNode?.data ?? []).filter(({ status }) => status !== "closed");
}

/** The name of the company behind the virtual entities. */
export async function getRealEntityAddress(): Promise<string> {
  const { party }: { party: { personalDetails: { fullName: string } } } = await baseService.fetchWidget({
    url: "me/party?",
    mockedUrl: `${samples}/party`,
  });
  return party.personalDetails.fullName;
}

export async function fetchRemitterIdentifiersList(realCustomerNo: string): Promise<StoredRemitterId[]> {
  const { jsonNode }: Node<StoredRemitterId> = await baseService.fetchWidget({
    url: "virtualIdentifiers",
    query: { realCustomerNo, ...all },
    apiType: "extended",
    mockedUrl: `${samples}/virtual-identifiers`,
  });
  return (jsonNode?.data ?? []).filter(({ status }) => status !== "close");
}
