import type { Identifier } from "@/base-models/values";

/**
 * `CSA`: current and savings accounts, `TRD`: term deposits, `LON`: loans, `LER`: real accounts in liquidity management, `VER`: real
 * accounts in virtual account management, `VRA`: virtual accounts.
 */
export type AccessAccountType = "CSA" | "TRD" | "LON" | "LER" | "VER" | "VRA";

/** The access to accounts of one type: which transactions are allowed on which accounts. */
export interface AccessEntry {
  accountType: AccessAccountType;
  /**
   * True (Auto): every account, also one that is opened later, with all its transactions except those excluded here. False (Manual): only
   * the accounts and transactions that are listed here.
   */
  accessStatus: boolean;
  /** Omitted if there are none. */
  accountExclusionDTOs?: { accountNumber: Identifier; taskIds?: string[] }[];
}

interface AccountTasks {
  accountNumber: Identifier;
  /** All transactions that can be allowed on the account. */
  taskIds?: readonly string[];
}

/** Returns the transactions that an entry allows on an account. If there are none, the account can't be accessed at all. */
export function allowedTasks(entry: AccessEntry | undefined, { accountNumber, taskIds }: AccountTasks): string[] {
  if (!entry) return [];
  const exclusion = entry.accountExclusionDTOs?.find((one) => one.accountNumber.value === accountNumber.value);
  const listed = new Set(exclusion?.taskIds);
  return (taskIds ?? []).filter((id) => listed.has(id) !== entry.accessStatus);
}

/**
 * Returns the entry to store so that each account has exactly its allowed transactions. What the previous entry says about accounts and
 * transactions that aren't offered now is kept, as they may be offered again, unless Auto was changed to Manual or back.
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
  const exclusions: NonNullable<AccessEntry["accountExclusionDTOs"]> = [];
  for (const { accountNumber, taskIds = [], allowed } of accounts) {
    const unseen = before.get(accountNumber.value)?.taskIds?.filter((id) => !taskIds.includes(id)) ?? [];
    const listed = [...taskIds.filter((id) => allowed.has(id) !== accessStatus), ...unseen];
    if (listed.length) exclusions.push({ accountNumber, taskIds: listed });
    before.delete(accountNumber.value);
  }
  // Those that remain in `before` are accounts that aren't offered now.
  return { accountType, accessStatus, accountExclusionDTOs: [...exclusions, ...before.values()] };
}

/** A program, a credit facility or a remitter list, with the transactions that can be allowed on it. */
export interface AccessAttribute {
  attributeId: string;
  attributeName: string;
  status: "ACTIVE" | "CLOSED";
  /** Omitted if there are none. */
  taskIds?: string[];
}

/** An account with the transactions that can be allowed on it, in their groups. */
export interface ListedAccount {
  accountType: AccessAccountType;
  accountNumber: Identifier;
  displayName?: string;
  currencyCode?: string;
  /** `ACTIVE`, or the reason why the account isn't active. */
  accountStatus?: "ACTIVE" | (string & {});
  tasks?: { name: string; childTasks?: { childTask: { id: string; name: string } }[] }[];
}

/** A program, credit facility or remitter list that can be accessed, with the transactions that are allowed on it. */
export interface AttributeInclusion {
  attributeId: string;
  attributeInclusionId?: string | null;
  taskIds?: string[];
}

/**
 * The owner of an access, and the accounts that it's for. The owner is a party or, if there is a `userId`, one of its users. The accounts
 * are the party's own or, if there is a `relatedPartyId`, those of a linked party.
 */
export interface AccessSubject {
  partyId: string;
  userId?: string;
  relatedPartyId?: string;
}
