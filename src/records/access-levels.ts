import { configuration } from "@/base-models/constants/constants";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { AccessEntry, AccessSubject } from "@/records/account-access";

/** Each address has some of these places. */
type Address = "{partyId}{userId}{relatedPartyId}";

/**
 * Where access is kept, and the name under which its entries travel. It stands apart from `account-access.ts`, whose rules the sandbox runs, too:
 * what that loads makes no calls.
 */
const levels = {
  PARTY: { url: "parties/{partyId}/preferences/accountAccess" as Address, list: "partyAccountAccessDTOs" },
  USER: { url: "users/{userId}/accountAccess" as Address, list: "userAccountAccessDTOs" },
  LINKAGE: { url: "parties/{partyId}/relations/accountAccess/{relatedPartyId}" as Address, list: "linkedPartyAccountAccessDTOs" },
  USERLINKAGE: { url: "users/{userId}/accountAccess/{relatedPartyId}" as Address, list: "linkedUserAccountAccessDTOs" },
} as const;

export type AccessLevel = keyof typeof levels;

export const accessLevelOf = ({ userId, relatedPartyId }: Partial<AccessSubject>): AccessLevel =>
  userId ? (relatedPartyId ? "USERLINKAGE" : "USER") : relatedPartyId ? "LINKAGE" : "PARTY";

export const accessListOf = (subject: Partial<AccessSubject>): (typeof levels)[AccessLevel]["list"] => levels[accessLevelOf(subject)].list;

/** Where a change waits for approval, whoever has asked for it. */
export const accessPlaceOf = (subject: AccessSubject) =>
  [{ url: levels[accessLevelOf(subject)].url }, { userId: "", relatedPartyId: "", ...subject }] as const;

/** A company's administrator has a way of his own to the company's access; to its removal there is only the bank's. */
const callFor = (subject: AccessSubject, body?: readonly AccessEntry[], removal = false) => {
  const [{ url }, values] = accessPlaceOf(subject);
  const isOwn = configuration.userSegment === "CORPADMIN" && !subject.userId && !subject.relatedPartyId && !removal;
  return [
    { url: isOwn ? ("me/party/accountAccess" as typeof url) : url, body: body && { [accessListOf(subject)]: body } },
    values,
  ] as const;
};

/** Nothing where no access was set up yet. */
export async function readAccessLevel(subject: AccessSubject): Promise<AccessEntry[] | undefined> {
  const [call, values] = callFor(subject);
  const answer: Partial<Record<string, AccessEntry[]>> = await baseService.fetch({ ...call, mayLack: true }, values);
  return answer[accessListOf(subject)];
}

export const createAccess = (subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.add(...callFor(subject, entries));

export const updateAccess = (subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.update(...callFor(subject, entries));

export const deleteAccessLevel = (subject: AccessSubject, entries: readonly AccessEntry[]): Promise<Answer> =>
  baseService.remove(...callFor(subject, entries, true));
