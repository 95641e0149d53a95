import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Account } from "@/records/accounts";

/** The accounts of one type together. */
export interface SummaryItem {
  accountType: string;
  count: number;
  /** The conventional accounts. */
  totalActiveAvailableBalance: Amount;
  /** The Islamic ones. */
  totalISLActiveAvailableBalance: Amount;
}

interface AccountsAnswer {
  accounts?: Account[];
  summary?: { items?: SummaryItem[] };
}

export const fetchAccounts = (): Promise<AccountsAnswer> =>
  baseService.fetchWidget({ url: "accounts/demandDeposit", mockedUrl: "design-dashboard/data/demand-deposits/accounts" });
