import type { Identifier } from "@/framework/dashboard-context";

/**
 * Current and savings accounts, term deposits, loans, real accounts of the liquidity management, real accounts of the virtual account
 * management, virtual accounts.
 */
export type AccountType = "CSA" | "TRD" | "LON" | "LER" | "VER" | "VRA";

/** What may be done on the accounts of one type, as the bank keeps it. */
export interface AccessEntry {
  accountType: AccountType;
  /**
   * True is Auto: every account, also one that is opened later, with all its transactions but those excluded here. False is Manual: only
   * the accounts and transactions named here.
   */
  accessStatus: boolean;
  accountExclusionDTOs: { accountNumber: Identifier; taskIds: string[] }[];
}

interface AccountTasks {
  accountNumber: Identifier;
  /** Every transaction that the account can have. */
  taskIds: readonly string[];
}

/** The transactions that an account's users may run on it. Without any, they don't reach it. */
export function allowedTasks(entry: AccessEntry | undefined, { accountNumber, taskIds }: AccountTasks): string[] {
  if (!entry) return [];
  const named = entry.accountExclusionDTOs.find((exclusion) => exclusion.accountNumber.value === accountNumber.value);
  const isNamed = new Set(named?.taskIds);
  return taskIds.filter((id) => isNamed.has(id) !== entry.accessStatus);
}

/** The same backwards: what the bank has to keep so that each account has just its allowed transactions. */
export function entryOf(
  accountType: AccountType,
  accessStatus: boolean,
  accounts: readonly (AccountTasks & { allowed: Pick<ReadonlySet<string>, "has"> })[],
): AccessEntry {
  const accountExclusionDTOs = accounts
    .map(({ accountNumber, taskIds, allowed }) => ({ accountNumber, taskIds: taskIds.filter((id) => allowed.has(id) !== accessStatus) }))
    .filter(({ taskIds }) => taskIds.length);
  return { accountType, accessStatus, accountExclusionDTOs };
}
