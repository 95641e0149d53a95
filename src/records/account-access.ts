import type { Identifier } from "@/base-models/values";

/**
 * Current and savings accounts, term deposits, loans, real accounts of the liquidity management, real accounts of the virtual account
 * management, virtual accounts.
 */
export type AccessAccountType = "CSA" | "TRD" | "LON" | "LER" | "VER" | "VRA";

/** What may be done on the accounts of one type, as the bank keeps it. */
export interface AccessEntry {
  accountType: AccessAccountType;
  /**
   * True is Auto: every account, also one that is opened later, with all its transactions but those excluded here. False is Manual: only
   * the accounts and transactions named here.
   */
  accessStatus: boolean;
  /** Left out where there are none. */
  accountExclusionDTOs?: { accountNumber: Identifier; taskIds?: string[] }[];
}

interface AccountTasks {
  accountNumber: Identifier;
  /** Every transaction that the account can have. */
  taskIds?: readonly string[];
}

/** The transactions that an account's users may run on it. Without any, they don't reach it. */
export function allowedTasks(entry: AccessEntry | undefined, { accountNumber, taskIds }: AccountTasks): string[] {
  if (!entry) return [];
  const named = entry.accountExclusionDTOs?.find((exclusion) => exclusion.accountNumber.value === accountNumber.value);
  const isNamed = new Set(named?.taskIds);
  return (taskIds ?? []).filter((id) => isNamed.has(id) !== entry.accessStatus);
}

/**
 * What the bank has to keep so that each account has just its allowed transactions. What it has kept so far of accounts
 * and transactions that aren't offered now stays: they may be so again.
 */
export function accessEntryOf(
  accountType: AccessAccountType,
  accessStatus: boolean,
  accounts: readonly (AccountTasks & { allowed: Pick<ReadonlySet<string>, "has"> })[],
  kept?: AccessEntry,
): AccessEntry {
  const before = new Map(
    kept?.accessStatus === accessStatus ? kept.accountExclusionDTOs?.map((exclusion) => [exclusion.accountNumber.value, exclusion]) : [],
  );
  const exclusions = accounts.map(({ accountNumber, taskIds, allowed }) => {
    const unseen = before.get(accountNumber.value)?.taskIds?.filter((id) => !(taskIds ?? []).includes(id)) ?? [];
    before.delete(accountNumber.value);
    return { accountNumber, taskIds: [...(taskIds ?? []).filter((id) => allowed.has(id) !== accessStatus), ...unseen] };
  });
  return { accountType, accessStatus, accountExclusionDTOs: [...exclusions.filter(({ taskIds }) => taskIds.length), ...before.values()] };
}

/** A program, a credit facility or a remitter list, with the transactions that can be allowed on it. */
export interface AccessAttribute {
  attributeId: string;
  attributeName: string;
  status: "ACTIVE" | "CLOSED";
  /** Left out where there are none. */
  taskIds?: string[];
}

/** An account with the transactions that can be allowed on it, in their groups. */
export interface ListedAccount {
  accountType: AccessAccountType;
  accountNumber: Identifier;
  displayName?: string;
  currencyCode?: string;
  /** "ACTIVE", or why it isn't. */
  accountStatus?: "ACTIVE" | (string & {});
  tasks?: { name: string; childTasks?: { childTask: { id: string; name: string } }[] }[];
}

/** An account that is reached, with the transactions that are allowed on it. */
export interface AttributeInclusion {
  attributeId: string;
  attributeInclusionId?: string | null;
  taskIds?: string[];
}

/** Who gets access, and to whose accounts: a party or one of its users, to the party's own or to those of a linked one. */
export interface AccessSubject {
  partyId: string;
  userId?: string;
  relatedPartyId?: string;
}
