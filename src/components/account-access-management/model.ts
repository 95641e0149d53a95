import { fetchOnlyList } from "@/base-models/service-base";
import type { AccessAccountType, AccessSubject, ListedAccount } from "@/records/account-access";
import { queryTypesOf } from "./levels";

/** The accounts that the access is about: of a party's user those that the party itself reaches. */
export function fetchReachableAccounts(
  subject: AccessSubject,
  accountType: readonly AccessAccountType[] = queryTypesOf(subject),
): Promise<readonly ListedAccount[]> {
  const { partyId, relatedPartyId, userId = "" } = subject;
  const whose = userId || relatedPartyId ? { partyId: relatedPartyId ?? partyId, userId } : { partyId };
  return fetchOnlyList({ url: "accountAccess", query: { ...whose, accountType } });
}
