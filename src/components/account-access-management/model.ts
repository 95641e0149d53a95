import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";
import type { AccessEntry, ListedAccount } from "@/records/account-access";
import { fetchOwnParty } from "@/records/parties";
import { fetchUser } from "@/records/users";
import { levelOf, queryTypesOf, type Subject } from "./levels";

/** A company's administrator has a way of his own to the company's access; to its removal there is only the bank's. */
const callFor = (subject: Subject, body?: readonly AccessEntry[], removal = false) => {
  const { url, list } = levelOf(subject);
  const isOwn = configuration.userSegment === "CORPADMIN" && !subject.userId && !subject.relatedPartyId && !removal;
  return [
    { url: isOwn ? ("me/party/accountAccess" as typeof url) : url, data: body && JSON.stringify({ [list]: body }) },
    { userId: "", relatedPartyId: "", ...subject },
  ] as const;
};

/** Where a change waits for approval, whoever has asked for it. */
export const placeOf = (subject: Subject) => [{ url: levelOf(subject).url }, { userId: "", relatedPartyId: "", ...subject }] as const;

/** Nothing where no access was set up yet. */
export async function readAccess(subject: Subject): Promise<AccessEntry[] | undefined> {
  const [call, values] = callFor(subject);
  const answer: Partial<Record<string, AccessEntry[]>> = await baseService.fetch({ ...call, mayLack: true }, values);
  return answer[levelOf(subject).list];
}

export const createAccess = (subject: Subject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.add(...callFor(subject, entries));

export const updateAccess = (subject: Subject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.update(...callFor(subject, entries));

export const deleteAccess = (subject: Subject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.remove(...callFor(subject, entries, true));

/** The accounts that the access is about: of a party's user those that the party itself reaches. */
export function fetchAccounts(subject: Subject): Promise<readonly ListedAccount[]> {
  const { partyId, relatedPartyId, userId = "" } = subject;
  const whose = userId || relatedPartyId ? { partyId: relatedPartyId ?? partyId, userId } : { partyId };
  return fetchList("accounts", { url: "accountAccess", query: { ...whose, accountType: queryTypesOf(subject) } });
}

/** Whose access a request is about: the address of a user's, and of a company's own, doesn't name the party. */
export async function subjectOf({ partyId, userId, relatedPartyId }: Partial<Subject>): Promise<Subject> {
  const party = partyId ?? (await (userId ? fetchUser(userId).then((user) => user.partyId) : fetchOwnParty().then(({ id }) => id))).value;
  return { partyId: party, userId, relatedPartyId };
}

export const fetchUserName = (userId: string): Promise<{ firstName: string; lastName: string }> =>
  fetchRecord("userDTO", { url: "users/{userId}" }, { userId });
