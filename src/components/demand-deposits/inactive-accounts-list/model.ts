/*
 * Fetches the accounts with the status “CLOSED”, which is what “inactive” means here.
 */
import { type Account, fetchDemandDeposits } from "@/records/accounts";

export const fetchInactiveAccounts = (): Promise<readonly Account[]> =>
  fetchDemandDeposits({ status: "CLOSED" }, "design-dashboard/data/demand-deposits/closed-accounts");
