import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";
import type { AccessEntry, AccessSubject, ListedAccount } from "@/records/account-access";
import { levelOf, queryTypesOf } from "./levels";

/** A company's administrator has a way of his own to the company's access; to its removal there is only the bank's. */
const callFor = (subject: AccessSubject, body?: readonly AccessEntry[], removal = false) => {
  const { url, list } = levelOf(subject);
  const isOwn = configuration.userSegment === "CORPADMIN" && !subject.userId && !subject.relatedPartyId && !removal;
  return [
    { url: isOwn ? ("me/party/accountAccess" as typeof url) : url, data: body && JSON.stringify({ [list]: body }) },
    { userId: "", relatedPartyId: "", ...subject },
  ] as const;
};

/** Where a change waits for approval, whoever has asked for it. */
export const placeOf = (subject: AccessSubject) => [{ url: levelOf(subject).url }, { userId: "", relatedPartyId: "", ...subject }] as const;

/** Nothing where no access was set up yet. */
export async function readAccess(subject: AccessSubject): Promise<AccessEntry[] | undefined> {
  const [call, values] = callFor(subject);
  const answer: Partial<Record<string, AccessEntry[]>> = await baseService.fetch({ ...call, mayLack: true }, values);
  return answer[levelOf(subject).list];
}

export const createAccess = (subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.add(...callFor(subject, entries));

export const updateAccess = (subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.update(...callFor(subject, entries));

export const deleteAccess = (subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.remove(...callFor(subject, entries, true));

/** The accounts that the access is about: of a party's user those that the party itself reaches. */
export function fetchAccounts(subject: AccessSubject): Promise<readonly ListedAccount[]> {
  const { partyId, relatedPartyId, userId = "" } = subject;
  const whose = userId || relatedPartyId ? { partyId: relatedPartyId ?? partyId, userId } : { partyId };
  return fetchList("accounts", { url: "accountAccess", query: { ...whose, accountType: queryTypesOf(subject) } });
}
