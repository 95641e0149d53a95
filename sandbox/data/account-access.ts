import { type AccessAccountType, type AccessEntry, type ListedAccount as AppListedAccount, allowedTasks } from "@/records/account-access";
import { stored } from "../server/state";
import { identifier, parties } from "./parties";
import type { Account } from "./records/accounts";
import { isRelated } from "./relationships";
import { type TaskRecord, tasks, taskTypes } from "./tasks";
import { type User, users } from "./users";

/** The transactions that each type of account allows, as patterns of their codes. */
const codes: Record<AccessAccountType, RegExp> = {
  CSA: /^(CH|FU_F|GR_N|LN|NM|PC_F|TD_F)_|^PC_N_(NACH|UPI|VPA)$/,
  TRD: /^(NM|TD)_(?!F_(OTD|CRT_RD)$|M_)/,
  LON: /^LN_|^TD_F_CLDD$/,
  LER: /^GR_M_|^CH_N_(ASR|S[IO]O|SWIN)/,
  VER: /^VAM|^CH_N_ASR$|^PC_F_SELF$/,
  VRA: /^VAM|^CH_N_ASR$|^PC_F_SELF$/,
};

export const accountTypes = Object.keys(codes) as AccessAccountType[];

export const typesOf = (taskId: string): AccessAccountType[] => accountTypes.filter((type) => codes[type].test(taskId));

/** The transactions on this type of account that users need access for. */
export const tasksOf = (type: AccessAccountType): TaskRecord[] =>
  tasks.filter(
    ({ id, aspects }) => codes[type].test(id) && aspects.some(({ taskAspect, enabled }) => taskAspect === "account-access" && enabled),
  );

/** The access of a party to its own accounts or to those of a linked party. If a user is given, it's this user's part of that access. */
interface Grant {
  partyId: string;
  ownerId: string;
  user?: User;
  entries: AccessEntry[];
}

const everything = (): AccessEntry[] => accountTypes.map((accountType) => ({ accountType, accessStatus: true, accountExclusionDTOs: [] }));

/** Only companies' users need to be given access. Private customers can do everything with their own accounts. */
const needsAccess = ({ segment }: User): boolean => segment === "CORP" || segment === "CORPADMIN";

export const grants = stored((): Grant[] => {
  const staff = users.filter(needsAccess);
  return [
    ...[...new Set(staff.map(({ party }) => party.id.value))].map((id) => ({ partyId: id, ownerId: id, entries: everything() })),
    ...staff.map((user) => ({ partyId: user.party.id.value, ownerId: user.party.id.value, user, entries: everything() })),
  ];
});

export const grantOf = (partyId: string, ownerId: string, user?: User): Grant | undefined =>
  grants.find((grant) => grant.partyId === partyId && grant.ownerId === ownerId && grant.user === user);

interface Owned {
  ownerId: string;
}
type Kept = Pick<AppListedAccount, "accountType" | "accountNumber"> & Owned;

/** An account as listed for those who manage access to accounts. */
export type ListedAccount = Required<Omit<AppListedAccount, "tasks">> & Owned;

/** Current accounts that take part in liquidity management (`LER`) or have virtual accounts (`VER`). */
export const managed = stored((): [AccessAccountType, number: string][] => [
  ["LER", "100300009001"],
  ["LER", "100300009002"],
  ["LER", "100300009003"],
  ["VER", "100300009001"],
  ["VER", "100300009002"],
  ["VER", "100300009003"],
]);

/** Accounts at other banks that take part in the liquidity management, too. */
export const externalAccounts = stored((): ListedAccount[] =>
  [
    ["88100021", "Collections, New York", "USD"],
    ["88200034", "Receivables, Frankfurt", "EUR"],
    ["88300047", "Overdraft, Delhi", "INR"],
  ].map(([number, displayName, currencyCode]) => ({
    accountType: "LER",
    accountNumber: identifier(number!),
    ownerId: parties.company.id.value,
    displayName: displayName!,
    currencyCode: currencyCode!,
    accountStatus: "ACTIVE",
  })),
);

export const virtualAccounts = stored((): ListedAccount[] =>
  [
    ["VA9001001", "Collections, Northern Retail", "INR"],
    ["VA9001002", "Collections, Harbour Exports", "INR"],
    ["VA9001003", "Travel Expenses", "INR"],
    ["VA9001004", "Shops, Pool", "INR"],
    ["VA9001005", "Shop, Pune", "INR"],
    ["VA9001006", "Shop, Nagpur", "INR"],
    ["VA9001007", "Stall, Pune Station", "INR"],
    ["VA9001008", "Reserve", "INR"],
    ["VA9001009", "Reserve, Fairs", "INR"],
    ["VA9002001", "Salaries, North", "INR"],
    ["VA9003001", "Buyers, United States", "USD"],
    ["VA9003002", "Fairs Abroad", "USD"],
  ].map(([number, displayName, currencyCode]) => ({
    accountType: "VRA",
    accountNumber: { value: number!, displayValue: number! },
    ownerId: parties.company.id.value,
    displayName: displayName!,
    currencyCode: currencyCode!,
    accountStatus: "ACTIVE",
  })),
);

const allowedBy = (grant: Grant | undefined, { accountType, accountNumber }: Kept, taskIds: string[]): string[] =>
  allowedTasks(
    grant?.entries.find((entry) => entry.accountType === accountType),
    { accountNumber, taskIds },
  );

/**
 * Codes of the transactions that a party can run on an account. If a user is given, those that this user can run: never more than the
 * party.
 */
export function allowedOn(account: Kept, partyId: string, user?: User): string[] {
  const ofParty = grantOf(partyId, account.ownerId);
  if (!ofParty) return [];
  const taskIds = allowedBy(
    ofParty,
    account,
    tasksOf(account.accountType).map(({ id }) => id),
  );
  return user ? allowedBy(grantOf(partyId, account.ownerId, user), account, taskIds) : taskIds;
}

const holds = ({ party }: User, { partyId, coHolders = [] }: Account): boolean =>
  [partyId, ...coHolders.map((holder) => holder.partyId)].some((holder) => holder?.value === party.id.value);

const tasksFor = (user: User, { type, id, partyId }: Account): string[] =>
  allowedOn({ accountType: type, accountNumber: id, ownerId: partyId.value }, user.party.id.value, user);

export const hasAccess = (user: User, account: Account): boolean =>
  needsAccess(user) ? tasksFor(user, account).length > 0 : holds(user, account);

/** True if a user can run a transaction on an account that they have access to. Dormant accounts allow no financial transactions. */
export const mayRun = (user: User, account: Account, taskId: string): boolean =>
  !(account.status === "DORMANT" && taskTypes.FINANCIAL!.test(taskId)) &&
  isRelated(user, taskId, account) &&
  (!needsAccess(user) || !tasksOf(account.type).some(({ id }) => id === taskId) || tasksFor(user, account).includes(taskId));
