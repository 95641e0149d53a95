import { fetchAllPages } from "@/base-models/calls/fetch-all-pages";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { configuration } from "@/base-models/constants/constants";
import { bidi } from "@/base-models/formatters";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import { fetchOwnName } from "@/records/parties";
import {
  fetchOfCompany,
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

interface Node<T> {
  data?: T[];
}

/** Reads the active virtual entities, as options. */
export async function fetchEntityListSummary(): Promise<{ value: string; label: string }[]> {
  const found = await fetchVirtualEntities({ recordStat: "active" }, entitySample);
  return found.map(({ virtualEntityId, virtualEntityName }) => ({
    value: virtualEntityId,
    label: bidi`${virtualEntityName} ${virtualEntityId}`,
  }));
}

export async function fetchCurrency(): Promise<{ value: string; label: string }[]> {
  const currencies = await fetchAllPages((query) =>
    fetchOnlyList<{ code: string }>({ url: "currencies", query: { ...query }, version: "ext/v1", mockedUrl: entitySample }),
  );
  return currencies.map(({ code }) => ({ value: code, label: code }));
}

interface Filter {
  virtualEntityId: string;
  currency: string;
}

/** Reads the balances of an entity's active accounts in one currency. */
export const fetchVirtualAccountSummaryList = (
  { virtualEntityId, currency }: Filter,
  taskCode?: string,
): Promise<VirtualAccountBalance[]> =>
  fetchOfCompany("virtualAccounts/summary", { virtualEntityId, status: "active", currency, taskCode }, accountSample);

export type Position = VirtualAccountBalance & Partial<StoredVirtualAccount>;

/**
 * Reads the balances of all matching accounts in one request, since they are counted. If the accounts' names can be read, too, they are
 * added.
 */
export async function fetchPositions(filter: Filter): Promise<Position[]> {
  const query = { realCustomerNo: configuration.customerNo, ...filter, status: "active" };
  const [balances, accounts] = await Promise.all([
    fetchList<VirtualAccountBalance>("data", {
      url: "virtualAccounts/summary",
      query,
      version: "ext/v1",
      mockedUrl: accountSample,
    }),
    unlessFailed(() => fetchVirtualAccounts({ status: "active" }, accountSample), []),
  ]);
  return balances.map((one) => ({ ...accounts.find(({ virtualAccountNo }) => virtualAccountNo === one.virtualAccountNo), ...one }));
}

/** Returns the five accounts of a currency with the highest balances. Of equal ones, the first in the bank's list comes first. */
export const largestOf = (accounts: readonly VirtualAccountBalance[], currency: string): VirtualAccountBalance[] =>
  accounts
    .filter((account) => account.currency === currency)
    .toSorted((one, other) => other.availableBal - one.availableBal)
    .slice(0, 5);

interface DatedBalances {
  virtualAccountNo: string;
  currency: string;
  balances?: { valueDate: string; availableBal: number }[];
}

interface BalanceRequest {
  virtualAccounts: { virtualAccountNo: string; virtualAccountCcy: string }[];
  fromDate: string;
  toDate: string;
}

export async function fetchVirtualAccountBalanceDetails(record: BalanceRequest): Promise<DatedBalances[]> {
  const answer: Node<DatedBalances> = await baseService.add({
    url: "virtualAccounts/valueDatedBalances",
    version: "ext/v1",
    body: record,
    readOnly: true,
  });
  return answer.data ?? [];
}

/** Returns a line for each account over all value dates. An account that was opened later has no values at first. */
export function linesOf(accounts: readonly DatedBalances[]) {
  const dates = [...new Set(accounts.flatMap(({ balances = [] }) => balances.map(({ valueDate }) => valueDate)))].sort();
  return {
    dates,
    series: accounts.map(({ virtualAccountNo, balances = [] }) => ({
      name: virtualAccountNo,
      values: dates.map((date) => balances.find(({ valueDate }) => valueDate === date)?.availableBal),
    })),
  };
}

interface CurrencyPosition {
  currency: string;
  numberOfVirtualAccounts: number;
  availableBal: number;
}

export const fetchCurrencySummary = (virtualEntityId: string, product: string): Promise<CurrencyPosition[]> =>
  fetchOfCompany("virtualAccounts/currencyPosition", { virtualEntityId, product, status: "active" }, accountSample);

/** Reads the virtual accounts that belong to a real account. */
export const fetchMappedTo = (realAccountNo: string): Promise<StoredVirtualAccount[]> =>
  fetchVirtualAccounts({ realAccountNo, realAcclinkage: "", status: "active" }, `${samples}/account-balances/virtual-account-summary`);

/** Reads the structures that belong to a real account or to a group of real accounts. */
export const fetchLinkedStructures = ({
  realAccountNo = "",
  accountGroupId = "",
}: {
  realAccountNo?: string;
  accountGroupId?: string;
}): Promise<ListedVirtualStructure[]> => fetchVirtualStructures({ realAccountNo, accountGroupId, status: "active" });

export async function fetchVirtualMultiCurrencyAccounts(): Promise<StoredVirtualAccountGroup[]> {
  const found = await fetchVirtualAccountGroups();
  return found.filter(({ recordStat }) => recordStat === "active");
}

/** Reads the structures that aren't closed. */
export async function fetchVirtualStructureList(): Promise<ListedVirtualStructure[]> {
  const found = await fetchVirtualStructures({ structureCode: "", structureDesc: "" });
  return found.filter(({ status }) => status !== "close");
}

export interface EntityCount {
  virtualEntityId: string;
  virtualEntityName: string;
  mappedVirtualAccounts: number;
}

export const fetchEntityCounts = (): Promise<EntityCount[]> =>
  fetchList("data", {
    url: "virtualEntities/summary",
    query: { realCustomerNo: configuration.customerNo },
    version: "ext/v1",
    mockedUrl: entitySample,
  });

export const fetchEntityList = (virtualEntityId: string): Promise<StoredVirtualEntity[]> =>
  fetchVirtualEntities({ virtualEntityId }, `${samples}/virtual-entity-summary/virtual-entities`);

/** Returns how many of an entity's accounts have this kind of link. */
export const countLinked = async (virtualEntityId: string, realAccLinkage: VirtualAccountLinkage): Promise<number> =>
  (await fetchOfCompany("virtualAccounts/summary", { realAccLinkage, virtualEntityId }, accountSample)).length;

/** Reads the name of the company that owns the virtual entities. */
export const fetchCompanyName = (): Promise<string> => fetchOwnName({ mockedUrl: `${samples}/party` });

export async function fetchRemitterIdentifiersList(): Promise<StoredRemitterId[]> {
  const found = await fetchRemitterIds({});
  return found.filter(({ status }) => status !== "close");
}
