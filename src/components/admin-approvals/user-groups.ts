import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { UserGroup } from "@/records/approval-rules";

/** Creates an empty group, for a party's users or, without one, for the bank's staff. */
export const newUserGroup = (partyId: string | null = null): UserGroup => ({
  name: "",
  description: "",
  type: partyId ? "CUSTOMER" : "ADMIN",
  partyId,
  unary: false,
  version: null,
  users: [],
});

export const oneUserGroup = { url: "userGroups/{userGroupId}" } as const;

/** A group of users. The response has the group's fields at its top level, next to others that don't belong to the group. */
export async function fetchUserGroup(userGroupId: string): Promise<UserGroup> {
  const answer: UserGroup = await baseService.fetch({ ...oneUserGroup, lists: ["users"] }, { userGroupId });
  const { id, name, description, type, partyId = null, unary, version, users } = answer;
  return { id, name, description, type, partyId, unary, version, users };
}

export const saveUserGroup = (group: UserGroup): Promise<Answer> => {
  return group.id
    ? baseService.update({ ...oneUserGroup, body: group }, { userGroupId: group.id })
    : baseService.add({ url: "userGroups", body: group });
};

export const deleteUserGroup = (userGroupId: string): Promise<Answer> => baseService.remove(oneUserGroup, { userGroupId });
