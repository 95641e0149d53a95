import { observable } from "mobx";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { type Baseline, baselineOf } from "@/base-models/service/changes";
import type { Difference } from "@/framework/elements/api/display/differences";
import type { Row } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { type Ticks, ticksOf } from "@/framework/elements/api/fields/task-mapping";
import type { Branch } from "@/framework/elements/api/fields/twig";
import { fetchReachableAccounts, readAccessLevel } from "@/records/access-levels";
import {
  type AccessAccountType,
  type AccessEntry,
  type AccessSubject,
  accessEntryOf,
  allowedTasks,
  type ListedAccount,
} from "@/records/account-access";
import { fetchParty } from "@/records/parties";
import { fetchUser } from "@/records/users";
import { nls as table } from "@/resources/nls/table";
import { nls } from "./access-management.texts";
import { bodyTypesOf, needed, queryTypesOf, typesOf } from "./levels";

export interface MappedAccount extends Omit<ListedAccount, "tasks"> {
  groups: readonly Branch[];
  taskIds: readonly string[];
  /** The transactions that are allowed. */
  ticks: Ticks;
}

/** The access to the accounts of one type. */
export interface TypeAccess {
  type: AccessAccountType;
  /** True if accounts that are opened later are included, too. Null until this has been decided. */
  auto: boolean | null;
  accounts: readonly MappedAccount[];
  /** The accounts that can be accessed. */
  chosen: readonly MappedAccount[];
  /** The entry that is stored at the bank. */
  kept?: AccessEntry;
}

export interface SetUp {
  subject: AccessSubject;
  names: Names;
  isNew: boolean;
  types: readonly TypeAccess[];
  /** The access as it was read, to find out if another user has changed it since. */
  began: Baseline;
}

interface Names {
  party: string;
  user?: string;
  related?: string;
}

const byText =
  <Item>(textOf: (item: Item) => string | undefined) =>
  (a: Item, b: Item) => {
    const [one = "", other = ""] = [textOf(a), textOf(b)];
    return one < other ? -1 : Number(one > other);
  };
const byCurrency = byText(({ currencyCode }: MappedAccount) => currencyCode);
const byNumber = byText(({ accountNumber }: MappedAccount) => accountNumber.value);

/** Sorts the accounts: the chosen ones come first and, in each of the two groups, the active ones. */
export function inOrder(accounts: readonly MappedAccount[], chosen: readonly MappedAccount[]): MappedAccount[] {
  const isActive = ({ accountStatus }: MappedAccount) => accountStatus === "ACTIVE";
  const others = accounts.filter((account) => !chosen.includes(account)).toSorted(byCurrency);
  return [
    ...chosen.filter(isActive).toSorted(byNumber).toSorted(byCurrency),
    ...chosen.filter((account) => !isActive(account)),
    ...others.filter(isActive),
    ...others.filter((account) => !isActive(account)),
  ];
}

const mapped = ({ tasks = [], ...account }: ListedAccount, entry: AccessEntry | undefined): MappedAccount => {
  const groups = tasks.map(({ name, childTasks = [] }) => ({
    value: name,
    label: name,
    children: childTasks.map(({ childTask }) => ({ value: childTask.id, label: childTask.name })),
  }));
  const taskIds = groups.flatMap(({ children }) => children.map(({ value }) => value));
  return { ...account, groups, taskIds, ticks: ticksOf(allowedTasks(entry, { ...account, taskIds })) };
};

function typeAccess(type: AccessAccountType, listed: readonly ListedAccount[], entries: readonly AccessEntry[] | undefined): TypeAccess {
  const entry = entries?.find(({ accountType }) => accountType === type);
  const ofType = listed.filter(({ accountType }) => accountType === type);
  const first = ofType.filter(({ accountNumber }, at) => ofType.findIndex((one) => one.accountNumber.value === accountNumber.value) === at);
  const accounts = first.map((account) => mapped(account, entry));
  const chosen = accounts.filter(({ ticks }) => ticks.get().size);
  // If no account is chosen yet, most lists keep the bank's order. Those of the `needed` types are sorted when access is set up for the
  // first time.
  const isSorted = chosen.length > 0 || (!entry && needed.includes(type));
  return observable(
    { type, auto: entry?.accessStatus ?? null, accounts: isSorted ? inOrder(accounts, chosen) : accounts, chosen, kept: entry },
    {},
    { deep: false },
  );
}

export const accessTo = (subject: AccessSubject, listed: readonly ListedAccount[], entries?: readonly AccessEntry[]): TypeAccess[] =>
  typesOf(subject).map((type) => typeAccess(type, listed, entries));

/** Reads the stored access or, with `entries`, the access that they request. */
export async function fetchSetUp(subject: AccessSubject, entries?: readonly AccessEntry[]): Promise<SetUp> {
  const { partyId, userId, relatedPartyId } = subject;
  const nameOf = (id: string) => unlessLate(async () => (await fetchParty(id)).personalDetails.fullName, id);
  const [listed, known, party, user, related] = await Promise.all([
    fetchReachableAccounts(subject, queryTypesOf(subject)),
    readAccessLevel(subject),
    nameOf(partyId),
    userId ? unlessLate(() => fetchUser(userId)) : undefined,
    relatedPartyId ? nameOf(relatedPartyId) : undefined,
  ]);
  return {
    subject,
    names: { party, related, user: user && format(nls.fieldname.fullName, user) },
    isNew: !known,
    types: accessTo(subject, listed, entries ?? known),
    began: baselineOf(known, () => readAccessLevel(subject)),
  };
}

/** Converts the access to the entries that are sent. */
export const accessEntriesOf = ({ subject, types }: SetUp): AccessEntry[] =>
  bodyTypesOf(subject).map((wanted) => {
    const { type, auto, accounts, chosen, kept } = types.find(({ type }) => type === wanted)!;
    return accessEntryOf(
      type,
      auto === true,
      accounts.map((account) => ({ ...account, allowed: chosen.includes(account) ? account.ticks.get() : new Set() })),
      kept,
    );
  });

/**
 * Returns the allowed transactions of each account, before and after the change. If an account gains or loses all of them, only their
 * number is given.
 */
export const accountChanges = (present: SetUp, wanted: SetUp): Difference[] =>
  wanted.types.flatMap(({ type, accounts }) =>
    accounts.map((account) => {
      const ofType = present.types.find((one) => one.type === type)?.accounts;
      const before = ofType?.find(({ accountNumber }) => accountNumber.value === account.accountNumber.value);
      const all = account.groups.flatMap(({ children = [] }) => children);
      const names = ({ ticks }: MappedAccount) => all.flatMap(({ value, label }) => (ticks.get().has(value) ? [label] : []));
      const [held, wanted] = [before ? names(before) : [], names(account)];
      const isWhole = all.length > 1 && Math.abs(held.length - wanted.length) === all.length;
      const inShort = (some: string[]) => (isWhole ? [format(table.count, { count: some.length, total: all.length })] : some);
      return { label: valueAsText(account.accountNumber), before: inShort(held), now: inShort(wanted) };
    }),
  );

export const aboutSubject = ({ subject: { partyId, userId, relatedPartyId }, names }: SetUp): Row[] => [
  { label: nls.fieldname.partyID, value: partyId },
  { label: nls.fieldname.partyName, value: names.party },
  { label: nls.fieldname.userID, value: userId },
  { label: nls.fieldname.userName, value: names.user },
  { label: nls.fieldname.linkedPartyID, value: relatedPartyId },
  { label: nls.fieldname.linkedPartyName, value: names.related },
];
