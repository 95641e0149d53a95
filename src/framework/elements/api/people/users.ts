import { fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { UserGroup } from "@/records/approval-rules";
import { findUsers, type UserType } from "@/records/users";

/** A user in an administrator's list. */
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
  applicationRoles?: string[];
  /** True if the user can no longer use internet banking. */
  deleteStatus?: boolean;
}

/** Returns the users of a party or, without one, the bank's administrators. */
export const fetchPartyUsers = (partyId?: string): Promise<readonly ListedUser[]> =>
  findUsers(partyId ? { partyId } : { userGroup: "Administrator" });

/**
 * Returns the users of a party or, without one, the bank's administrators, but only those who can still be asked to do something, such as
 * to approve.
 */
export const fetchActiveUsers = async (partyId?: string): Promise<readonly ListedUser[]> =>
  (await fetchPartyUsers(partyId)).filter(({ deleteStatus }) => !deleteStatus);

/**
 * Returns the user groups of a party or, without one, those of the bank's administrators. Screens that offer both kinds send an empty party
 * ID for the administrators, as banks expect it there.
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

/**
 * Returns a party's users by name, beginning with those who have access to its accounts. Names with a capital letter can be listed before
 * all others.
 */
export async function fetchAssociatedUserForParty(partyId: string, capitalsFirst = false): Promise<readonly ListedUser[]> {
  const users = await findUsers<ListedUser>({ partyId, isAccessSetupCheckRequired: true });
  const byName = (one: string, other: string) =>
    capitalsFirst ? (one < other ? -1 : Number(one > other)) : one.toLowerCase().localeCompare(other.toLowerCase());
  return users.toSorted((a, b) => Number(b.accountAccessSetupDone) - Number(a.accountAccessSetupDone) || byName(a.username, b.username));
}
