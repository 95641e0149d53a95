import { baseService } from "@/framework/base-models/service-base";
import type { Account, AccountTransaction } from "@/records/accounts";

/** An account of any kind: current or savings, deposit, loan. */
export interface AnyAccount extends Account {
  type: "CSA" | "TRD" | "LON";
}

export const fetchAccounts = (): Promise<{ accounts?: AnyAccount[] }> =>
  baseService.fetchWidget({ url: "accounts", showMessage: false, mockedUrl: "design-dashboard/data/accounts/demand-deposit" });

/** How the transactions are chosen: "LNT" stands for the last ones. */
export const fetchTransactionDetails = (
  accNo: string,
  type: AnyAccount["type"],
  count: number,
  searchBy = "LNT",
): Promise<{ items?: AccountTransaction[] }> =>
  baseService.fetchWidget(
    {
      url: "accounts/{type}/{accNo}/transactions",
      query: { searchBy, noOfTransactions: count },
      showMessage: false,
      selfLoader: true,
      mockedUrl: "design-dashboard/data/accounts/recent-account-transactions",
    },
    { accNo, type },
  );
