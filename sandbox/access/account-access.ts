import type { AccessAccountType, AccessEntry, AccessSubject } from "@/records/account-access";
import {
  accountTypes,
  allowedOn,
  externalAccounts,
  grantOf,
  grants,
  type ListedAccount,
  managed,
  tasksOf,
  typesOf,
  virtualAccounts,
} from "../data/account-access";
import { type Account, accounts } from "../data/accounts";
import { partyFor } from "../data/parties";
import { preferencesOf } from "../data/party-preferences";
import { moduleOf } from "../data/role-policies";
import { hasAspect, taskTypes } from "../data/tasks";
import { usersFor } from "../data/user-records";
import type { User } from "../data/users";
import { closeUndecidable } from "../server/approval";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { linkedTo } from "../users/data/party-relations";

const entries = listOf({
  accountType: oneOf("CSA", "TRD", "LON", "LER", "VER", "VRA"),
  accessStatus: "flag",
  accountExclusionDTOs: listOf({ accountNumber: "id", taskIds: listOf("text") }),
});

/** The party or user who has access. `relatedPartyId` is the party whose accounts it's about, if that isn't their own. */
interface Whose {
  partyId: string;
  relatedPartyId?: string;
  user?: User;
}

function whoseIs(administrator: User, { partyId, relatedPartyId, userId }: Partial<AccessSubject>): Whose {
  const user = userId === undefined ? undefined : findOrRefuse(usersFor(administrator), userId, "userName");
  const { id } = partyFor(administrator, partyId ?? (user ?? administrator).party.id.value);
  if (relatedPartyId) findOrRefuse(linkedTo(id.value), relatedPartyId);
  return { partyId: id.value, relatedPartyId, user };
}

const heldBy = ({ partyId, relatedPartyId = partyId, user }: Whose) => grantOf(partyId, relatedPartyId, user);

/**
 * Refuses access that isn't complete, or that exceeds what the user's party has. For the accounts of a linked party, there are only three
 * account types.
 */
function check({ partyId, relatedPartyId, user }: Whose, sent: AccessEntry[]): void {
  const types = relatedPartyId ? accountTypes.slice(0, 3) : accountTypes;
  if (
    sent
      .map(({ accountType }) => accountType)
      .toSorted()
      .join() !== types.toSorted().join()
  )
    refuse("PERN_AAC_0003", "Access must have one entry for each type of account.");
  const ownerId = relatedPartyId ?? partyId;
  if (!preferencesOf(ownerId)) refuse("PERN_AAC_0002", "No party preference set up done for this party.");
  if (!user) return;
  if (!grantOf(partyId, ownerId)) refuse("PERN_AAC_0004", "Account access isn't set up for the party yet.");
  const held = heldBy({ partyId, relatedPartyId, user })?.entries ?? [];
  for (const { accountType, accessStatus, accountExclusionDTOs } of sent)
    for (const { accountNumber, taskIds } of accessStatus ? [] : (accountExclusionDTOs ?? [])) {
      // Access that a user was given before their party lost it can stay. It takes effect again once the party gets it back.
      const before = held.find((entry) => entry.accountType === accountType && !entry.accessStatus)?.accountExclusionDTOs;
      const given = before?.find((one) => one.accountNumber.value === accountNumber.value)?.taskIds ?? [];
      const allowed = [...allowedOn({ accountType, accountNumber, ownerId }, partyId), ...given];
      if (taskIds?.some((id) => !allowed.includes(id)))
        refuse("PERN_AAC_0005", say`The party itself has no such access to account ${accountNumber.displayValue}.`);
    }
}

type Call = Partial<AccessSubject> & { user: User; body: Record<string, AccessEntry[]> };

/** Resources that read, add, change and remove the access at an address. `list` is the name of its entries in requests and responses. */
function access(address: string, list: string) {
  const fields = { [list]: entries };
  const keep = (isNew: boolean) => (call: unknown) => {
    const { user, body, ...values } = call as Call;
    const whose = whoseIs(user, values);
    const held = heldBy(whose);
    if (isNew === !!held)
      refuse("PERN_AAC_0006", isNew ? "Access is already set up. Please open it again." : "There is no access to change.");
    const sent = body[list]!;
    check(whose, sent);
    if (held)
      closeUndecidable(() => {
        held.entries = sent;
      });
    else grants.push({ partyId: whose.partyId, ownerId: whose.relatedPartyId ?? whose.partyId, user: whose.user, entries: sent });
  };
  return [
    get(address, (call) => ({ [list]: heldBy(whoseIs(call.user, call as Partial<AccessSubject>))?.entries })),
    post(address, fields, keep(true)),
    put(address, fields, keep(false)),
    /** If a party loses access, its users lose it, too. */
    remove(address, fields, (call) => {
      const { partyId, relatedPartyId: ownerId = partyId, user } = whoseIs(call.user, call as Partial<AccessSubject>);
      const left = grants.filter((grant) => grant.partyId !== partyId || grant.ownerId !== ownerId || (user && grant.user !== user));
      closeUndecidable(() => void grants.splice(0, grants.length, ...left));
    }),
  ];
}

/**
 * Companies' administrators have an address of their own for access that the bank's staff can change, too. Only one request for the same
 * access can await approval at a time, whichever address it was sent to.
 */
export const sharedWithStaff = {
  single: ({ path, user }: { path: string; user: User }) => path.replace("me/party", `parties/${user.party.id.value}/preferences`),
};

const listed = (accountType: AccessAccountType, { id, partyId, productDTO, currencyCode, status }: Account): ListedAccount => ({
  accountType,
  accountNumber: id,
  ownerId: partyId.value,
  displayName: productDTO.name,
  currencyCode,
  accountStatus: status,
});

/** The accounts of a party to which access can be given. */
function accountsFor(ownerId: string): ListedAccount[] {
  const own = accounts.filter(({ partyId, status }) => partyId.value === ownerId && status !== "CLOSED");
  return [
    ...own.map((account) => listed(account.type, account)),
    ...managed.flatMap(([type, number]) => own.filter(({ id }) => id.value === number).map((account) => listed(type, account))),
    ...[...externalAccounts, ...virtualAccounts].filter((account) => account.ownerId === ownerId),
  ];
}

/** An account with the transactions that can be allowed on it. For a user, these are only the ones that their party can run. */
function offered(account: ListedAccount, holderId: string, user?: User) {
  const { ownerId, ...shown } = account;
  const limits = user && allowedOn(account, holderId);
  const allowed = allowedOn(account, holderId, user);
  const tasks = tasksOf(account.accountType).filter(({ id }) => !limits || limits.includes(id));
  return {
    ...shown,
    allowed: allowed.length > 0,
    tasks: [...new Set(tasks.map(({ id }) => moduleOf(id)))].map((name) => ({
      name,
      childTasks: tasks
        .filter(({ id }) => moduleOf(id) === name)
        .map((one) => ({
          allowed: allowed.includes(one.id),
          childTask: {
            id: one.id,
            name: one.name,
            supportedAccountTypes: typesOf(one.id),
            approvalSupported: hasAspect(one.id, "approval"),
            limitRequired: hasAspect(one.id, "limit"),
            moduleType: one.id.slice(0, 2),
            type: taskTypes.FINANCIAL!.test(one.id) ? "FINANCIAL" : "NONFINANCIAL",
          },
        })),
    })),
  };
}

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    /** The accounts of a party or of one linked to it. For a user, only those that their party has access to. */
    get("accountAccess?partyId={partyId}", ({ user: administrator, partyId, query }) => {
      const user = query.get("userId") ? findOrRefuse(usersFor(administrator), query.get("userId")!, "userName") : undefined;
      const holder = user?.party ?? (administrator.segment === "CORPADMIN" ? administrator.party : partyFor(administrator, partyId));
      const { id: owner } = findOrRefuse([holder, ...linkedTo(holder.id.value)], partyId);
      return {
        accounts: where(accountsFor(owner.value), query, "accountType")
          .map((account) => offered(account, holder.id.value, user))
          .filter(({ tasks }) => tasks.length),
      };
    }),
    task(
      "AC_M_CAS",
      "Customer Account Setup",
      [
        access("parties/{partyId}/preferences/accountAccess", "partyAccountAccessDTOs"),
        by(
          ["CORPADMIN"],
          access("me/party/accountAccess", "partyAccountAccessDTOs").filter(({ method }) => method !== "DELETE"),
        ),
      ],
      sharedWithStaff,
    ),
    task(
      "AC_M_CLS",
      "Customer Account Setup, Linked Party",
      access("parties/{partyId}/relations/accountAccess/{relatedPartyId}", "linkedPartyAccountAccessDTOs"),
      sharedWithStaff,
    ),
    task("AC_M_UAS", "User Account Setup", access("users/{userId}/accountAccess", "userAccountAccessDTOs"), sharedWithStaff),
    task(
      "AC_M_ULS",
      "User Account Setup, Linked Party",
      access("users/{userId}/accountAccess/{relatedPartyId}", "linkedUserAccountAccessDTOs"),
      sharedWithStaff,
    ),
  ],
);
