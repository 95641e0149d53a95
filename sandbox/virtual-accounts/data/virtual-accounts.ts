/*
 * Puts together virtual accounts as they are returned, from the account records where access is
 * managed, the details, entities and entries kept here, and the structures. `virtualAccountsOf`
 * filters by owner and permission, and then `toVirtualAccount` works out balance, status and link
 * for each account. `virtualAccountOf` and `realAccountOf` pick one from such a filtered list or
 * refuse, so other modules use them to check access. Balances, statuses and the totals of an
 * entity aren't stored, but computed at each call.
 */
import { rounded, sumOf, totalsOf } from "@/base-models/money";
import type { StoredVirtualAccount, StoredVirtualEntity, VirtualAccount } from "@/records/virtual-accounts";
import { allowedOn, type ListedAccount, managed, virtualAccounts } from "../../data/account-access";
import { type Account, accounts } from "../../data/accounts";
import { day } from "../../data/dates";
import { parties } from "../../data/parties";
import type { User } from "../../data/users";
import { now } from "../../server/clock";
import { newReference } from "../../server/reference";
import { refuse, say } from "../../server/refusal";
import { seed, stored } from "../../server/state";
import { structureWith } from "./structures";

/**
 * The two members left out are computed by `toldEntity`.
 */
export type Entity = Omit<StoredVirtualEntity, "availableBalances" | "mappedVirtualAccounts">;

export const entities = stored((): Entity[] => {
  // Fills in what the entities have in common; `more` comes last and replaces it. For ENT1001, the
  // last four characters give the identification number AAACS1001K.
  const entity = (virtualEntityId: string, virtualEntityName: string, more: Partial<Entity>): Entity => ({
    realCustomerNo: parties.company.id.value,
    virtualEntityId,
    virtualEntityName,
    entityType: "corporate",
    recordStat: "active",
    creationDate: day(-500),
    identificationType: "taxID",
    identificationNumber: `AAACS${virtualEntityId.slice(-4)}K`,
    taxIdentificationNumber: "",
    kycRequired: false,
    kycStatus: "",
    kycReference: "",
    lastKycDate: "",
    statementPreference: "consolidated",
    frequency: "monthly",
    dueOn: "",
    mobile: "",
    email: "",
    ...more,
  });
  return [
    entity("ENT1001", "Sample Textiles, Shops", { email: "shops@example.com", dueOn: day(12).slice(0, 10) }),
    entity("ENT1002", "Sample Textiles, Exports", {
      kycRequired: true,
      kycStatus: "verified",
      kycReference: "KYC-48211",
      lastKycDate: day(-120).slice(0, 10),
      statementPreference: "accountLevel",
    }),
    entity("ENT1003", "Anil Kumar, Agent", { entityType: "individual", identificationType: "passport", identificationNumber: "P4410062" }),
    entity("ENT1004", "Sample Textiles, Mill", { recordStat: "closed" }),
  ];
});

/** The details of a virtual account, except for its name, currency and owner. These are stored where access to accounts is managed. */
type Details = Pick<VirtualAccount, "virtualEntityId" | "product" | "frequency" | "realAccountNo"> & { creationDate: string };

/**
 * The key is the number of the virtual account. An account without a real one has an empty string
 * there, e.g. VA9001008.
 */
export const details = stored((): Record<string, Details> => {
  const detailsFor = (virtualEntityId: string, product: Details["product"], realAccountNo = ""): Details => ({
    virtualEntityId,
    product,
    realAccountNo,
    frequency: "monthly",
    creationDate: day(-400),
  });
  return {
    VA9001001: detailsFor("ENT1001", "REMIT", "100300009001"),
    VA9001002: detailsFor("ENT1002", "REMIT", "100300009001"),
    VA9001003: detailsFor("ENT1001", "EXPENSE", "100300009001"),
    VA9001004: detailsFor("ENT1001", "POOL", "100300009001"),
    VA9001005: detailsFor("ENT1001", "POOL", "100300009001"),
    VA9001006: detailsFor("ENT1001", "POOL", "100300009001"),
    VA9001007: detailsFor("ENT1001", "POOL", "100300009001"),
    VA9001008: detailsFor("ENT1001", "EXPENSE"),
    VA9001009: detailsFor("ENT1001", "EXPENSE"),
    VA9002001: detailsFor("ENT1001", "EXPENSE", "100300009002"),
    VA9003001: detailsFor("ENT1002", "REMIT", "100300009003"),
    VA9003002: detailsFor("ENT1002", "EXPENSE", "100300009003"),
  };
});

interface Entry {
  virtualAccountNo: string;
  date: string;
  description: string;
  referenceNumber: string;
  /** Negative for a debit. */
  amount: number;
}

/** The entries of all virtual accounts, in the order in which they were booked. */
export const entries = stored((): Entry[] => []);

/**
 * Adding the entry is all that is needed to change a balance, as `balanceOn` sums the entries each
 * time.
 */
export function bookVirtual(virtualAccountNo: string, amount: number, description: string, date = now().toISOString()): void {
  entries.push({ virtualAccountNo, date, description, referenceNumber: newReference(12), amount });
}

seed(() => {
  const monthly: Record<string, [amount: number, description: string]> = {
    VA9001001: [18_400, "Invoices paid by Northern Retail"],
    VA9001002: [9_250.5, "Invoices paid by Harbour Exports"],
    VA9001003: [1_500, "Allowance"],
    VA9001005: [12_000, "Takings"],
    VA9001006: [7_300, "Takings"],
    VA9001007: [2_450, "Takings"],
    VA9002001: [5_000, "Allowance"],
    VA9003001: [640, "Orders paid"],
    VA9003002: [85.25, "Allowance"],
  };
  // Books the oldest month first, to keep the entries of each account in order: month 12 is day
  // -356 and month 1 is day -26.
  for (const [number, [amount, description]] of Object.entries(monthly))
    for (const month of [12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1]) bookVirtual(number, amount, description, day(-30 * month + 4));
  // A debit after the last monthly credit. VA9001003 has 12 × 1,500 - 4,200 = 13,800 left.
  bookVirtual("VA9001003", -4_200, "Tickets to Delhi", day(-9));
});

/**
 * The sum of the entries up to and including a day; the time is cut off before comparing. The
 * default "9" sorts after any date of a year that starts with a lower digit, such as "2025-01-31",
 * so without a date all entries count.
 */
export const balanceOn = (number: string, currency: string, date = "9"): number =>
  sumOf(
    entries.filter((entry) => entry.virtualAccountNo === number && entry.date.slice(0, 10) <= date).map(({ amount }) => amount),
    currency,
  );

/**
 * Expects the entity to exist. That holds because entities are closed, not removed, and accounts
 * are opened only for an existing one.
 */
const entityOf = (id: string) => entities.find(({ virtualEntityId }) => virtualEntityId === id)!;

/** An account as it's returned. Its status is `open` until a structure or a real account holds its money. */
function toVirtualAccount({ accountNumber, ownerId, displayName, currencyCode, accountStatus }: ListedAccount): StoredVirtualAccount {
  // Taken out of the rest because the number is stored as text, but returned as the `id` of the
  // real account, or as `undefined` if there is none.
  const { realAccountNo, ...known } = details[accountNumber.value]!;
  const { virtualEntityName, entityType } = entityOf(known.virtualEntityId);
  const structure = structureWith(accountNumber.value);
  const isLinked = !!structure || !!realAccountNo;
  // A closed account stays `closed`, whatever it's linked to. The structure is looked at before
  // the real account, because `link` gives the members of a structure a real account too:
  // VA9001004 is in STR7001, so it's `linkToStructure`, while VA9001001 is `linkToRealAcc`.
  return {
    ...known,
    realCustomerNo: ownerId,
    virtualAccountNo: accountNumber.value,
    virtualAccountName: displayName,
    virtualEntityName,
    entityType,
    currency: currencyCode,
    availableBal: balanceOn(accountNumber.value, currencyCode),
    status: accountStatus === "CLOSED" ? "closed" : isLinked ? "active" : "open",
    realAccLinkage: structure ? "linkToStructure" : realAccountNo ? "linkToRealAcc" : "unmappedVirtualAcc",
    realAccountNo: accounts.find(({ id }) => id.value === realAccountNo)?.id,
    structureCode: structure?.structureCode,
  };
}

/**
 * Without a task code, permission for any one task on the account is enough.
 */
const mayUse = (account: Pick<ListedAccount, "accountType" | "accountNumber" | "ownerId">, user: User, taskCode?: string | null) => {
  const allowed = allowedOn(account, user.party.id.value, user);
  return taskCode ? allowed.includes(taskCode) : allowed.length > 0;
};

/** The virtual accounts that a user has access to or, with a task code, those on which they can run that transaction. */
export const virtualAccountsOf = (user: User, taskCode?: string): StoredVirtualAccount[] =>
  virtualAccounts.filter((account) => account.ownerId === user.party.id.value && mayUse(account, user, taskCode)).map(toVirtualAccount);

/**
 * The refusal is the same whether the account doesn't exist, belongs to another customer or isn't
 * allowed for the task, so it doesn't tell which.
 */
export const virtualAccountOf = (user: User, number: string, taskCode?: string): StoredVirtualAccount =>
  virtualAccountsOf(user, taskCode).find(({ virtualAccountNo }) => virtualAccountNo === number) ??
  refuse("PERN_VAM_0002", say`You have no access to a virtual account "${number}".`, 404);

/** The user's real accounts that can hold the money of virtual ones. */
export const realAccountsOf = (user: User, taskCode?: string | null): Account[] =>
  managed
    .filter(([type]) => type === "VER")
    .flatMap(([, number]) => accounts.filter(({ id }) => id.value === number))
    .filter(({ id, partyId }) => {
      // `mayUse` needs the type and owner under these names, so they are put together from the
      // account found for each managed number.
      const account = { accountType: "VER" as const, accountNumber: id, ownerId: partyId.value };
      return partyId.value === user.party.id.value && mayUse(account, user, taskCode);
    });

export const realAccountOf = (user: User, number: string, taskCode?: string): Account =>
  realAccountsOf(user, taskCode).find(({ id }) => id.value === number) ??
  refuse("PERN_VAM_0003", "This real account can't have virtual ones, or you have no access to it.");

/**
 * Includes closed accounts, so callers have to filter by status. The ID alone is enough, as no two
 * entities share one.
 */
export const ofEntity = (id: string) => virtualAccounts.filter(({ accountNumber }) => details[accountNumber.value]!.virtualEntityId === id);

/**
 * Counts and totals leave out closed accounts. Each balance is rounded in its own currency before
 * `totalsOf` adds them up.
 */
export function toldEntity(entity: Entity): StoredVirtualEntity {
  const own = ofEntity(entity.virtualEntityId)
    .filter(({ accountStatus }) => accountStatus !== "CLOSED")
    .map(toVirtualAccount);
  return {
    ...entity,
    availableBalances: totalsOf(own.map(({ availableBal, currency }) => ({ amount: rounded(availableBal, currency), currency }))),
    mappedVirtualAccounts: own.length,
  };
}
