import { configuration } from "@/base-models/constants/constants";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { AccessAccountType, AccessEntry, AccessSubject, ListedAccount } from "@/records/account-access";

/**
 * For each access level, the address of its entries and the name of their list in requests and responses. This isn't in `account-access.ts`
 * because the sandbox runs that file, which must not load any code that makes requests.
 */
const levels = {
  PARTY: { url: "parties/{partyId}/preferences/accountAccess", list: "partyAccountAccessDTOs" },
  USER: { url: "users/{userId}/accountAccess", list: "userAccountAccessDTOs" },
  LINKAGE: { url: "parties/{partyId}/relations/accountAccess/{relatedPartyId}", list: "linkedPartyAccountAccessDTOs" },
  USERLINKAGE: { url: "users/{userId}/accountAccess/{relatedPartyId}", list: "linkedUserAccountAccessDTOs" },
} as const;

export type AccessLevel = keyof typeof levels;

export const accessLevelOf = ({ userId, relatedPartyId }: Partial<AccessSubject>): AccessLevel =>
  userId ? (relatedPartyId ? "USERLINKAGE" : "USER") : relatedPartyId ? "LINKAGE" : "PARTY";

export const accessListOf = (subject: Partial<AccessSubject>): (typeof levels)[AccessLevel]["list"] => levels[accessLevelOf(subject)].list;

/** The bank's address for this access. Pending changes are found under it, even if they were requested through another address. */
export const accessPlaceOf = (subject: AccessSubject) =>
  [{ url: levels[accessLevelOf(subject)].url }, { userId: "", relatedPartyId: "", ...subject }] as const;

type AccessLists = Partial<Record<ReturnType<typeof accessListOf>, readonly AccessEntry[]>>;

const listed = (subject: AccessSubject, entries: readonly AccessEntry[]): AccessLists => ({ [accessListOf(subject)]: entries });

/**
 * A company's administrators use an address of their own for the company's access, except to delete it: for that, there is only the bank's
 * address.
 */
const ownPlaceOf = (subject: AccessSubject) => {
  const [{ url }, values] = accessPlaceOf(subject);
  const isOwn = configuration.userSegment === "CORPADMIN" && !subject.userId && !subject.relatedPartyId;
  return [isOwn ? "me/party/accountAccess" : url, values] as const;
};

/** Returns nothing if no access has been set up yet. */
export async function readAccessLevel(subject: AccessSubject): Promise<readonly AccessEntry[] | undefined> {
  const [url, values] = ownPlaceOf(subject);
  const answer: AccessLists = await baseService.fetch({ url, optional: true }, values);
  return answer[accessListOf(subject)];
}

export function createAccess(subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> {
  const [url, values] = ownPlaceOf(subject);
  return baseService.add({ url, dedupeKey: [], body: listed(subject, entries) }, values);
}

export function updateAccess(subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> {
  const [url, values] = ownPlaceOf(subject);
  return baseService.update({ url, body: listed(subject, entries) }, values);
}

export function deleteAccessLevel(subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> {
  const [{ url }, values] = accessPlaceOf(subject);
  return baseService.remove({ url, body: listed(subject, entries) }, values);
}

/** Lists the accounts that access can be given to. For a user, these are the accounts that the party itself can access. */
export function fetchReachableAccounts(
  { partyId, relatedPartyId, userId = "" }: AccessSubject,
  accountType: readonly AccessAccountType[],
): Promise<readonly ListedAccount[]> {
  const whose = userId || relatedPartyId ? { partyId: relatedPartyId ?? partyId, userId } : { partyId };
  return fetchOnlyList({ url: "accountAccess", query: { ...whose, accountType } });
}
