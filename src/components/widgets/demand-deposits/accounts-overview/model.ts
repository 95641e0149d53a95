import { fetchRecord } from "@/base-models/service-base";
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

/** How many accounts of each type there are, and what they hold together. */
export const fetchSummary = async (): Promise<SummaryItem[]> =>
  (await fetchRecord<{ items?: SummaryItem[] } | undefined>("summary", { url: "accounts/demandDeposit", mockedUrl }))?.items ?? [];
