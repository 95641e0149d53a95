import { baseService } from "@/base-models/service-base";
import type { Account } from "@/records/accounts";

export const fetchInactiveAccounts = (): Promise<{ accounts?: Account[] }> =>
  baseService.fetchWidget({
    url: "accounts/demandDeposit?status=CLOSED",
    mockedUrl: "design-dashboard/data/demand-deposits/closed-accounts",
  });
