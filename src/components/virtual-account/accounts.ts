/*
 * Reads, searches, saves and deletes virtual accounts, lists the real accounts behind them, and
 * reads or downloads statements. Calls for one account share oneAccount, where the account number
 * fills the placeholder in the URL. The statement list and its download likewise share one URL and
 * differ in the query.
 */
import { containsText } from "@/base-models/contains-text";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchVirtualAccounts, type RealAccount, type StoredVirtualAccount, type VirtualAccount } from "@/records/virtual-accounts";

export const virtualBalanceOf = ({ availableBal: amount, currency }: Pick<StoredVirtualAccount, "availableBal" | "currency">): Amount => ({
  amount,
  currency,
});

export const fetchRealAccounts = (taskCode?: string): Promise<RealAccount[]> =>
  fetchOnlyList({
    url: "accounts/vamAccounts",
    query: { taskCode },
    mockedUrl: "design-dashboard/data/virtual-account-management/real-accounts",
  });

/**
 * The option's value is the raw account number, while the label has the display form and the name.
 * The currency is kept for callers that need it with the choice.
 */
export const realAccountOptions = async (taskCode?: string) =>
  (await fetchRealAccounts(taskCode)).map(({ realAccountNo, accountName, currency }) => ({
    value: realAccountNo.value,
    label: `${realAccountNo.displayValue} ${accountName}`,
    currency,
  }));

export interface AccountSearch {
  virtualAccountNo: string;
  virtualAccountName: string;
  virtualEntityId: string;
  virtualEntityName: string;
  realAccLinkage: StoredVirtualAccount["realAccLinkage"] | "";
  status: StoredVirtualAccount["status"] | "";
}

/**
 * Returns a new object at each call, so one search form can't change the start values of another.
 */
export const anyAccount = (): AccountSearch => ({
  virtualAccountNo: "",
  virtualAccountName: "",
  virtualEntityId: "",
  virtualEntityName: "",
  realAccLinkage: "",
  status: "",
});

/** Searches for virtual accounts. The bank filters them only by link and status, so the app itself compares names and numbers. */
export async function searchAccounts(criteria: AccountSearch): Promise<StoredVirtualAccount[]> {
  // The query spells the link criterion with a small "l", hence the renaming. What remains in
  // texts are the two ids and two names that are compared here.
  const { realAccLinkage: realAcclinkage, status, ...texts } = criteria;
  const found = await fetchVirtualAccounts({ realAcclinkage, status });
  // An account must match every text: with "12" as number and "Rent" as name, one that contains
  // only "12" is dropped.
  return found.filter((account) =>
    (Object.keys(texts) as (keyof typeof texts)[]).every((name) => containsText(account[name], texts[name])),
  );
}

export const oneAccount = { url: "virtualAccounts/{virtualAccountNo}", version: "ext/v1" } as const;

export const fetchVirtualAccount = (virtualAccountNo: string): Promise<StoredVirtualAccount> =>
  fetchRecord("data", oneAccount, { virtualAccountNo });

export function saveVirtualAccount(account: VirtualAccount, isNew: boolean): Promise<Answer> {
  const { virtualAccountNo } = account;
  const body = emptyToNull(account);
  // A new account has its number in the body and in dedupeKey; an update also needs it for the
  // URL.
  return isNew
    ? baseService.add({ url: "virtualAccounts", version: "ext/v1", dedupeKey: [virtualAccountNo], body })
    : baseService.update({ ...oneAccount, body }, { virtualAccountNo });
}

export const deleteVirtualAccount = (virtualAccountNo: string): Promise<Answer> => baseService.remove(oneAccount, { virtualAccountNo });

interface StatementEntry {
  date: string;
  description: string;
  referenceNumber: string;
  amount: Amount;
  transactionType: "D" | "C";
}

interface StatementSearch {
  virtualAccountNo: string;
  /** Only debits, only credits or, if empty, both. */
  transactionType: "D" | "C" | "";
  fromDate: string;
  toDate: string;
  referenceNumber: string;
}

const statement = "virtualAccounts/{virtualAccountNo}/transactions";

/**
 * The account number goes into the path, and the other criteria become the query.
 */
export const fetchStatement = ({ virtualAccountNo, ...query }: StatementSearch): Promise<StatementEntry[]> =>
  fetchList("data", { url: statement, query, version: "ext/v1" }, { virtualAccountNo });

/**
 * These entries are merged into the download's query, so their keys are parameter names. For "csv"
 * both media and mediaFormat are sent, for "pdf" only media.
 */
const media = { pdf: { media: "application/pdf" }, csv: { media: "text/csv", mediaFormat: "csv" } };

export const downloadStatement = (medium: keyof typeof media, { virtualAccountNo, ...query }: StatementSearch): Promise<unknown> =>
  baseService.downloadFile({ url: statement, query: { ...query, ...media[medium] }, version: "ext/v1" }, { virtualAccountNo });
