import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { type Account, fetchDemandDeposits } from "@/records/accounts";

/** The total of the accounts of one type. */
export interface SummaryItem {
  accountType: string;
  count: number;
  /** The total balance of the conventional accounts. */
  totalActiveAvailableBalance?: Amount;
  /** The total balance of the Islamic accounts. */
  totalISLActiveAvailableBalance?: Amount;
}

const mockedUrl = "design-dashboard/data/demand-deposits/accounts";

export const fetchAccounts = (): Promise<readonly Account[]> => fetchDemandDeposits({}, mockedUrl);

/**
 * Reads the number of accounts of each type, and their total balance. If the bank returns no totals, its accounts are counted instead,
 * without a balance.
 */
export async function fetchSummary(): Promise<SummaryItem[]> {
  const told: { summary?: { items?: SummaryItem[] }; accounts?: Account[] } = await baseService.fetchWidget({
    url: "accounts/demandDeposit",
    mockedUrl,
  });
  if (told.summary?.items?.length) return told.summary.items;
  const types = (told.accounts ?? []).map(({ ddaAccountType = "" }) => ddaAccountType);
  return [...new Set(types)].map((accountType) => ({ accountType, count: types.filter((type) => type === accountType).length }));
}
