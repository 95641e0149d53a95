import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { type Account, fetchDemandDeposits } from "@/records/accounts";

/** The accounts of one type together. */
export interface SummaryItem {
  accountType: string;
  count: number;
  /** The conventional accounts. */
  totalActiveAvailableBalance?: Amount;
  /** The Islamic ones. */
  totalISLActiveAvailableBalance?: Amount;
}

const mockedUrl = "design-dashboard/data/demand-deposits/accounts";

export const fetchAccounts = (): Promise<readonly Account[]> => fetchDemandDeposits({}, mockedUrl);

/** How many accounts of each type there are, and what they hold together. A bank that sums nothing up has listed them all the same. */
export async function fetchSummary(): Promise<SummaryItem[]> {
  const told: { summary?: { items?: SummaryItem[] }; accounts?: Account[] } = await baseService.fetchWidget({
    url: "accounts/demandDeposit",
    mockedUrl,
  });
  if (told.summary?.items?.length) return told.summary.items;
  const types = (told.accounts ?? []).map(({ ddaAccountType = "" }) => ddaAccountType);
  return [...new Set(types)].map((accountType) => ({ accountType, count: types.filter((type) => type === accountType).length }));
}
