import { baseService } from "@/framework/base-models/service-base";
import type { AccountTransaction, OwnAccount } from "@/records/accounts";

/** How the transactions are chosen: "LNT" stands for the last ones. */
export const fetchTransactionDetails = (
  accNo: string,
  type: OwnAccount["type"],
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
