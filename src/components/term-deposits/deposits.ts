import { baseService } from "@/framework/base-models/service-base";
import type { DepositDetails } from "./model";

interface Listed {
  accounts?: DepositDetails[];
}

/** The customer's term deposits, for widgets: those that run, or those that ended. */
export async function fetchTermDeposits(status: "ACTIVE" | "CLOSED" = "ACTIVE"): Promise<readonly DepositDetails[]> {
  const { accounts = [] }: Listed = await baseService.fetchWidget({
    url: "accounts/deposit",
    mockedUrl: "design-dashboard/data/term-deposits/td-accounts-overview",
  });
  return accounts.filter((deposit) => deposit.module !== "RD" && deposit.status === status);
}

/** The running ones of one kind. */
export const fetchKind = async (kind: "CON" | "ISL"): Promise<readonly DepositDetails[]> =>
  (await fetchTermDeposits()).filter(({ module }) => (module === "ISL") === (kind === "ISL"));
