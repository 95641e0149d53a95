import { fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { UserGroup } from "@/records/approval-rules";
import { findUsers, type UserType } from "@/records/users";

/** A user as administrators see one. */
export interface ListedUser {
  username: string;
  firstName: string;
  lastName?: string;
  enrolledfor2fa: boolean;
  accountAccessSetupDone: boolean;
  customer: boolean;
  partyId?: Identifier;
  userType?: { enterpriseRoleId: UserType };
  emailId?: string;
  mobileNumber?: string;
  /** The user may no longer bank on the internet. */
  deleteStatus?: boolean;
}

/** The users of a party or, without one, the bank's administrators. */
export const fetchPartyUsers = (partyId?: string): Promise<readonly ListedUser[]> =>
  findUsers(partyId ? { partyId } : { userGroup: "Administrator" });

/** Those of them who can be asked to do something, such as to approve. */
export const fetchActiveUsers = async (partyId?: string): Promise<readonly ListedUser[]> =>
  (await fetchPartyUsers(partyId)).filter(({ deleteStatus }) => !deleteStatus);

/**
 * The user groups of a party or, without one, those of the bank's administrators. Whoever chooses among both asks for the latter by an empty party,
 * as banks expect it there.
 */
export const fetchUserGroups = (
  partyId?: string,
  named?: { userGroupName: string; description: string },
): Promise<readonly (UserGroup & { id: string })[]> =>
  fetchList("userGroupDTOs", {
    url: "userGroups",
    query: { partyId, ...named, userGroupType: partyId ? "CUSTOMER" : "ADMIN" },
    lists: ["users"],
  });

/** A party's users, by name: first those who have access to its accounts. Names with a capital letter may stand before all others. */
export async function fetchAssociatedUserForParty(partyId: string, capitalsFirst = false): Promise<readonly ListedUser[]> {
  const users = await findUsers<ListedUser>({ partyId, isAccessSetupCheckRequired: true });
  const byName = (one: string, other: string) =>
    capitalsFirst ? (one < other ? -1 : Number(one > other)) : one.toLowerCase().localeCompare(other.toLowerCase());
  return users.toSorted((a, b) => Number(b.accountAccessSetupDone) - Number(a.accountAccessSetupDone) || byName(a.username, b.username));
}
